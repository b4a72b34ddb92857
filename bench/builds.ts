/*
 * Builds the app and the two small apps, one after another, each into a directory of its own that
 * the measures serve from.
 */
import { resolve } from 'node:path';
import { buildWeb, defaultSettings } from '../scripts/buildWeb';

export const BUILDS = {
  app: '.cache/bench/app',
  floor: '.cache/bench/floor',
  oneField: '.cache/bench/oneField',
};

export async function buildAll() {
  await buildWeb(BUILDS.app, defaultSettings, { release: true });
  for (const name of ['floor', 'oneField'] as const) {
    // The name is also a file name: `floor` makes the Metro config start `bench/apps/floor.tsx`.
    const env = { ...defaultSettings, BENCH_APP: name, EXPO_OVERRIDE_METRO_CONFIG: resolve('bench/metro.config.js') };
    await buildWeb(BUILDS[name], env, { release: true, sources: ['bench/apps'] });
  }
}
