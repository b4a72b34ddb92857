/*
 * Makes sure that the journeys have a browser and a Chinese font, installing through apt whatever
 * is missing.
 */
import { execSync, spawnSync } from 'node:child_process';
import { findChromium } from '../e2e/support/findChromium';
import { Failure } from './run';

/**
 * Other systems are taken to have a font. If `fc-list` itself is absent, its output is null and
 * the answer is no.
 */
function hasChineseFont() {
  if (process.platform !== 'linux') return true;
  return Boolean(spawnSync('fc-list', [':lang=zh'], { encoding: 'utf8' }).stdout?.trim());
}

export function ensureChromium() {
  const missing = [
    findChromium() ? [] : 'chromium-headless-shell',
    hasChineseFont() ? [] : ['fontconfig', 'fonts-wqy-microhei'],
  ]
    .flat()
    .join(' ');
  if (!missing) return;
  // Without root, or on Windows where `getuid` does not exist, it names the packages instead.
  if (process.getuid?.() !== 0) {
    throw new Failure(
      `The journeys need Chromium (on PATH or in CHROMIUM_PATH) and a Chinese font: apt install ${missing}`,
    );
  }
  execSync(`apt-get update -q && apt-get install -qy --no-install-recommends ${missing}`, {
    stdio: 'inherit',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}
