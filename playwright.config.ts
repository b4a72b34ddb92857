/*
 * Sets up the browser journeys in a phone-sized window, with one time zone for the test process
 * and the page. Waits are all derived from `PATIENCE`, and a whole test gets six times as long as
 * one step.
 */
import { defineConfig } from '@playwright/test';
import { findChromium } from './e2e/support/findChromium';
import { PATIENCE } from './e2e/support/patience';

// The back end runs in the test's process, and the times it sends are local to the phone.
process.env.TZ = 'Asia/Shanghai';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.e2e.ts',
  testIgnore: process.env.SHOTS_FOLDER ? [] : 'shots.e2e.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: 2,
  timeout: 6 * PATIENCE,
  expect: { timeout: PATIENCE },
  reporter: 'dot',
  use: {
    viewport: { width: Number(process.env.WIDTH || 390), height: 844 },
    locale: 'zh-CN',
    timezoneId: process.env.TZ,
    permissions: ['camera', 'clipboard-read', 'clipboard-write'],
    actionTimeout: PATIENCE,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-gpu',
        '--use-fake-device-for-media-stream',
        '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
      ],
    },
  },
});
