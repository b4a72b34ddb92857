/*
 * Runs the development back end inside the script's own process. One `Backend` is made on import
 * and shared, so the prefilled log-in, the served requests and the printed accounts all come from
 * the same data.
 */
import { existsSync } from 'node:fs';
import { demoAccounts } from '../devserver/demo/demoPage';
import { accounts, DEMO_PASSWORD } from '../devserver/fleet/people';
import { Backend } from '../devserver/framework/Backend';
import { listen } from '../devserver/listen';
import { type Env, Failure } from './run';

// Has to precede `demoSettings`, which reads `process.env` on import.
if (existsSync('.env')) process.loadEnvFile();

const backend = new Backend({ onProblem: (problem) => console.error(`Back end: ${problem}`) });

/** Against the stand-in, the sign-in page is prefilled with the demo's driver. */
export const demoSettings: Env =
  process.env.APP_BASE_API || process.env.DEV_LOGIN_NAME
    ? {}
    : { DEV_LOGIN_NAME: backend.use(accounts).driver.loginName, DEV_LOGIN_PASSWORD: DEMO_PASSWORD };

export async function serveDemo(webRoot?: string) {
  // `||` lets an empty PORT fall back to 8080 as well, where `??` would give port 0.
  const port = Number(process.env.PORT || 8080);
  try {
    return await listen(backend, { port, webRoot });
  } catch (error) {
    if (!(error instanceof Error && 'code' in error && error.code === 'EADDRINUSE')) throw error;
    throw new Failure(`Port ${port} is taken. Stop what uses it, or set PORT to another.`);
  }
}

export function announce(address: string) {
  console.log(['', address, '', ...demoAccounts(backend), ''].map((line) => `  ${line}`).join('\n'));
}
