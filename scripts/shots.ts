/*
 * Photographs one feature through Playwright and then lays the pictures out on a single contact
 * sheet. The feature's name picks the output folder and reaches the test run through environment
 * variables.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from '@playwright/test';
import { findChromium } from '../e2e/support/findChromium';
import { SHOTS } from '../e2e/support/folders';
import { buildForTests } from './buildWeb';
import { ensureChromium } from './chromium';
import { Failure, main, run } from './run';

async function drawContactSheet(folder: string) {
  // Read before `index.html` is written, so the sheet does not list itself.
  const figures = readdirSync(folder).map(
    (file) => `<div>${file}<br><img src="${encodeURIComponent(file)}" width="310"></div>`,
  );
  const style = 'display:flex;flex-wrap:wrap;gap:10px;background:#444;color:#fff;font:15px sans-serif';
  const sheet = resolve(folder, 'index.html');
  writeFileSync(sheet, `<meta charset="utf-8"><body style="${style}">${figures.join('')}`);

  const browser = await chromium.launch({ executablePath: findChromium() });
  // Each picture takes 310 plus a gap of 10, six to a row at most: 3 files give a width of 970, 8
  // give 1930.
  const page = await browser.newPage({ viewport: { width: Math.min(figures.length, 6) * 320 + 10, height: 300 } });
  await page.goto(pathToFileURL(sheet).href);
  await page.screenshot({ path: join(folder, '_sheet.png'), fullPage: true });
  await browser.close();
  console.log(`Contact sheet: ${resolve(folder, '_sheet.png')}`);
}

main(async ([feature, ...args]) => {
  if (!feature) throw new Failure('Name a folder of e2e/: npm run shots -- account');
  ensureChromium();
  await buildForTests();
  const folder = join(SHOTS, feature);
  // Pictures of an earlier run would otherwise turn up on the new sheet.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const env = { FEATURES: feature, SHOTS_FOLDER: folder };
  // The sheet is drawn after a failed run too, and the failure still reaches `main`.
  await run('playwright', ['test', 'e2e/shots.e2e.ts', ...args], { env }).finally(() => drawContactSheet(folder));
});
