/*
 * Times how long a build takes from navigation until a given element is drawn, with the CPU
 * slowed. Each start gets a new device, so no cache carries over, and the app's median is judged
 * against the floor's.
 */
import type { Browser } from '@playwright/test';
import { BUILDS } from './builds';
import { withDevice } from './Device';
import { basis, type Figure, interleave, ratio } from './figures';
import { whenDrawn } from './whenDrawn';

const ROUNDS = 11;

const timeToDraw = (browser: Browser, build: string, xpath: string) =>
  withDevice(browser, build, async (device) => {
    // Has to come before `goto`, so that the watch is in place when the app's scripts run.
    await device.page.addInitScript(whenDrawn, xpath);
    await device.slowDown();
    // Goes on once the navigation is committed; the wait for the element happens in the page.
    await device.page.goto('/', { waitUntil: 'commit' });
    return device.page.evaluate(() => window.drawn);
  });

export const floorStart = (browser: Browser) => timeToDraw(browser, BUILDS.floor, '//div[text()="车队司机"]');

export async function coldStart(browser: Browser): Promise<Figure[]> {
  const { floor, app } = await interleave(ROUNDS, {
    floor: () => floorStart(browser),
    app: () => timeToDraw(browser, BUILDS.app, '//*[@aria-label="手机号登录"]'),
  });
  // With a floor of 300 ms, a median of 600 ms still meets the target.
  return [basis('cold start of the floor', floor), ratio('cold start to "SignIn"', app, floor, 2)];
}
