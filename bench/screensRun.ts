/*
 * Finds out which screens' code has run by the time the signed-out app rests on "SignIn".
 * Chromium's coverage tells which functions of the bundles ran, and the source maps lead from
 * these back to source files. The target is met when the screens among them all belong to sign-in.
 */
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { basename, join } from 'node:path';
import type { Browser } from '@playwright/test';
import { BUILDS } from './builds';
import { withDevice } from './Device';
import type { Figure } from './figures';

/** The source files of which any function has run by the time "SignIn" has come to rest. */
export const sourcesRunAtStart = (browser: Browser) =>
  withDevice(browser, BUILDS.app, async (device) => {
    // Has to start before the page loads, or the functions run at the start would be missed.
    await device.page.coverage.startJSCoverage();
    await device.page.goto('/');
    await device.phone.expectRoute('SignIn');
    await device.rest();

    const sources = new Set<string>();
    for (const { url, source = '', functions } of await device.page.coverage.stopJSCoverage()) {
      if (!url.endsWith('.js')) continue;
      // The map lies beside its script in the build: `/a/b.js` is read from `a/b.js.map` under the
      // build's directory.
      const map = new SourceMap(JSON.parse(readFileSync(join(BUILDS.app, `${new URL(url).pathname}.map`), 'utf8')));
      const lineStarts = [0, ...[...source.matchAll(/\n/g)].map(({ index }) => index + 1)];
      // The first entry is the script itself, which only declares its modules.
      for (const [whole] of functions.slice(1).map(({ ranges }) => ranges)) {
        // A function's first range spans all of it, so a count of zero there means that it was not
        // called.
        if (!whole?.count) continue;
        const middle = Math.floor((whole.startOffset + whole.endOffset) / 2);
        const line = lineStarts.findLastIndex((start) => start <= middle);
        const entry = map.findEntry(line, middle - (lineStarts[line] ?? 0));
        // Where the map knows no source for a position, the entry lacks this field.
        if ('originalSource' in entry) sources.add(entry.originalSource);
      }
    }
    return [...sources];
  });

export async function screensRun(browser: Browser): Promise<Figure[]> {
  const sources = await sourcesRunAtStart(browser);
  const screens = sources.filter((file) => /src\/(features\/.*Screen|shell\/tabs\/\w+)\.tsx$/.test(file));
  // `every` is true of an empty list, so finding no screens at all has to count as a miss:
  // "SignIn" itself must have run.
  const met = screens.length > 0 && screens.every((file) => file.includes('/account/signIn/'));
  const measured = screens.map((file) => basename(file, '.tsx')).join(', ');
  return [{ what: 'screens whose code has run by then', measured, target: { text: 'sign-in screens only', met } }];
}
