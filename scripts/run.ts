/*
 * Starts command-line tools from `node_modules` as children of the current Node binary and turns
 * their exit status into a promise. `run` rejects with a `Failure` on a bad exit, and `main` wraps
 * a script's body so that a rejection ends the process with code 1, printing just the message when
 * it is a `Failure`.
 */
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export type Env = Record<string, string | undefined>;

/** A failure that one line explains. */
export class Failure extends Error {}

const TOOLS = {
  expo: 'expo',
  playwright: '@playwright/test',
  jest: 'jest',
  biome: '@biomejs/biome',
  tsc: 'typescript',
};

function entryOf(tool: keyof typeof TOOLS) {
  const manifest = join('node_modules', TOOLS[tool], 'package.json');
  const { bin } = JSON.parse(readFileSync(manifest, 'utf8'));
  // `bin` is either one path or a map from command to path, so a key of `TOOLS` must equal the
  // command's name: `tsc` reads `bin.tsc`.
  return join(process.cwd(), dirname(manifest), typeof bin === 'string' ? bin : bin[tool]);
}

interface Options {
  env?: Env;
  cwd?: string;
  /** Shows the output only when the tool fails. */
  quiet?: boolean;
}

export function run(tool: keyof typeof TOOLS, args: string[], { env, cwd, quiet }: Options = {}) {
  const child = spawn(process.execPath, [entryOf(tool), ...args], {
    cwd,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    stdio: quiet ? 'pipe' : 'inherit',
  });
  // Stays empty unless `quiet` is set, since inherited streams are null here.
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (chunk) => output.push(chunk));
  return new Promise<void>((resolve, reject) => {
    child.on('error', reject).on('close', (status) => {
      // A tool killed by a signal has status null, so it rejects too.
      if (status === 0) resolve();
      else reject(new Failure(`${Buffer.concat(output)}${tool} failed.`));
    });
  });
}

export function main(script: (args: string[]) => Promise<void>) {
  script(process.argv.slice(2)).catch((error) => {
    console.error(error instanceof Failure ? error.message : error);
    process.exit(1);
  });
}
