import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { TEST_BUILD } from '../e2e/support/folders';
import { readBuildSettings } from '../src/platform/buildSettings';
import { type Env, run } from './run';

const CONFIGURATION = ['index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];

/** Sets aside `.env` and the shell's settings: checks always run against the stand-in. */
export const defaultSettings: Env = {
  EXPO_NO_DOTENV: '1',
  ...Object.fromEntries(Object.keys(readBuildSettings({})).map((name) => [name, undefined])),
};

interface BuildOptions {
  /** Minified, with source maps beside it. */
  release?: boolean;
  /** The folders whose change makes the build stale. */
  sources?: string[];
}

function fingerprint(env: Env, folders: string[]) {
  const sources = folders
    .filter(existsSync)
    .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)))
    .filter((file) => !/\.test\.|^public.vendor/.test(file) && statSync(file).isFile());
  const hash = createHash('sha1').update(JSON.stringify(readBuildSettings({ ...process.env, ...env })));
  for (const file of [...CONFIGURATION, ...sources.sort()]) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}

/** Builds the browser app into a folder, unless it holds a build of the same sources and settings. */
export async function buildWeb(folder: string, env: Env, { release, sources = ['src', 'public'] }: BuildOptions = {}) {
  const stamp = join(folder, '.fingerprint');
  const wanted = fingerprint(env, sources);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;

  console.log('Building the browser app…');
  const started = Date.now();
  const options = [
    '--platform',
    'web',
    release ? '--source-maps' : '--no-minify',
    '--max-workers',
    '3',
    '--output-dir',
    folder,
  ];
  await run('expo', ['export', ...options], { env, quiet: true });
  writeFileSync(stamp, wanted);
  console.log(`Built in ${Math.round((Date.now() - started) / 1000)} s.`);
}

export const buildForTests = () => buildWeb(TEST_BUILD, defaultSettings);
