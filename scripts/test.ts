/*
 * Runs the project's checks one after another, or just those named on the command line, and stops
 * at the first that fails. Besides calling the tools, it exports a Production build with made-up
 * settings and searches the bundles for texts that belong to the demo.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { DEMO_PASSWORD } from '../devserver/fleet/people';
import { readBuildSettings } from '../src/platform/buildSettings';
import { buildForTests, defaultSettings } from './buildWeb';
import { ensureChromium } from './chromium';
import { checkNativeProject } from './nativeProject';
import { type Env, Failure, main, run } from './run';

/**
 * `exportProduction` looks for these values in the bundles, so they must be texts that the app's
 * own code would not contain by chance.
 */
const DEMO_LOGIN = { DEV_LOGIN_NAME: 'demo-login-name', DEV_LOGIN_PASSWORD: `demo-${DEMO_PASSWORD}` };
const demo = readBuildSettings({});

const PHONE_CONTROLS = ['addPhoneControls', 'recordHistory', 'showQrCode', 'refusePermissions', 'naviEvent:'];
/**
 * A control added to the phone page needs an entry here, or its presence in a Production bundle
 * goes unnoticed.
 */
const DEMO_ONLY = [...Object.values(DEMO_LOGIN), demo.GATEWAY_SIGN_KEY, ...PHONE_CONTROLS];

/** Made-up values for all that a Production build requires, and a demo log-in that it must leave out. */
const productionSettings: Env = {
  ...defaultSettings,
  ...Object.fromEntries(
    Object.entries(demo).map(([name, value]) => [name, value.includes('/') ? 'https://fleet.invalid' : value]),
  ),
  APP_ENVIRONMENT: 'Production',
  APP_BASE_API: 'https://fleet.invalid',
  GATEWAY_SIGN_KEY: 'a'.repeat(32),
  AMAP_ANDROID_KEY: 'b'.repeat(32),
  AMAP_WEB_KEY: 'c'.repeat(32),
  AMAP_JS_KEY: 'c'.repeat(32),
  SITE_CODE_KEY: 'sixteen-letters!',
  ...DEMO_LOGIN,
};

async function exportProduction() {
  const folder = '.cache/production';
  const options = ['--platform', 'android', '--platform', 'web', '--output-dir', folder];
  await run('expo', ['export', ...options], { env: productionSettings, quiet: true });
  const bundles = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => /\.(hbc|js)$/.test(file));
  // Without this check an export lacking bytecode would pass, as the search below would simply
  // have fewer files to read.
  if (!bundles.some((file) => file.endsWith('.hbc'))) throw new Failure('The Android export holds no Hermes bytecode.');
  for (const file of bundles) {
    // Kept as a Buffer, whose `includes` compares bytes, so the binary bytecode needs no decoding.
    const bundle = readFileSync(join(folder, file));
    const leak = DEMO_ONLY.find((text) => bundle.includes(text));
    if (leak) throw new Failure(`The Production bundle ${file} holds ${leak}, which is for the demo only.`);
  }
}

/**
 * 4 cores give "4", 16 give "8"; a string because it becomes an argument.
 */
const workers = String(Math.min(availableParallelism(), 8));

/**
 * The order of the keys is the order of the run.
 */
const STEPS = {
  async types() {
    await run('tsc', []);
    await run('tsc', ['-p', 'src']);
  },
  lint: () => run('biome', ['check', '--error-on-warnings', '.']),
  unit: () => run('jest', ['--ci', '--maxWorkers', workers]),
  export: exportProduction,
  prebuild: () => checkNativeProject(productionSettings),
  async journeys() {
    ensureChromium();
    await buildForTests();
    await run('playwright', ['test', '--workers', workers]);
  },
};

// Runs every step, or those named: `npm test -- types lint`.
main(async (chosen) => {
  // All names are checked before any step starts, so a typing error costs no waiting.
  const unknown = chosen.find((name) => !(name in STEPS));
  if (unknown) throw new Failure(`"${unknown}" is none of ${Object.keys(STEPS).join(', ')}.`);
  for (const [name, step] of Object.entries(STEPS)) {
    // `npm test -- lint types` still runs `types` first, since the names only filter.
    if (chosen.length > 0 && !chosen.includes(name)) continue;
    const started = Date.now();
    await step();
    console.log(`✓ ${name} (${Math.round((Date.now() - started) / 1000)} s)`);
  }
});
