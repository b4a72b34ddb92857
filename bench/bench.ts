/*
 * Builds the apps, launches one Chromium and runs the chosen measures in it one after another.
 * Each measure returns its figures, which are printed before the next one starts.
 */
import { chromium } from '@playwright/test';
import playwright from '../playwright.config';
import { ensureChromium } from '../scripts/chromium';
import { Failure, main } from '../scripts/run';
import { buildAll } from './builds';
import { coldStart } from './coldStart';
import { print } from './figures';
import { keystroke } from './keystroke';
import { leaks } from './leaks';
import { longList } from './longList';
import { openRoute } from './openRoute';
import { screensRun } from './screensRun';

/**
 * The keys are the names a caller may give, and their order is the order of the runs. `leaks`
 * ignores the browser it is handed and launches one with flags of its own.
 */
const MEASURES = { coldStart, screensRun, openRoute, keystroke, longList, leaks };

// Takes the names of the measures to run; by default all. A missed target is printed, and fails nothing.
main(async (names) => {
  // Checked before the builds, so that a mistyped name costs no waiting.
  const unknown = names.find((name) => !(name in MEASURES));
  if (unknown) throw new Failure(`"${unknown}" is none of: ${Object.keys(MEASURES).join(', ')}`);
  ensureChromium();
  await buildAll();

  const browser = await chromium.launch(playwright.use?.launchOptions);
  console.log(`Chromium ${browser.version()}; times are medians, with the CPU slowed four times.`);
  for (const [name, measure] of Object.entries(MEASURES)) {
    if (names.length > 0 && !names.includes(name)) continue;
    console.log();
    for (const figure of await measure(browser)) print(figure);
  }
  await browser.close();
});
