import { type Browser, chromium } from '@playwright/test';
import type { Role } from '../devserver/fleet/people';
import { loadSamples, type RouteSample } from '../e2e/support/samples';
import { dismissAlerts } from '../e2e/support/sampleTest';
import playwright from '../playwright.config';
import { BUILDS } from './builds';
import { type Device, withDevice } from './Device';
import type { Figure } from './figures';
import { leftovers, trackSubscriptions, trackTimers } from './leftovers';

/** Longer than the query cache keeps an unused answer. */
const CACHE_TIME = 6 * 60_000;

/** What lies under the routes. It sends no calls, so a round is quicker than over "Home", which has its own turn. */
const BASE = 'EditPassWord';

async function openAndClose({ phone, backend }: Device, { path }: RouteSample) {
  for (const { route, params } of path(backend)) {
    await phone.control('navigate', route, params);
    await phone.settle();
  }
  await dismissAlerts(phone);
  await phone.control('reset', BASE);
}

async function restAndCount(device: Device) {
  await device.phone.settle();
  // React keeps the tree before the current one, so the last route is let go only by further changes.
  for (let turn = 0; turn < 2; turn += 1) {
    await device.phone.control('reset', BASE);
    await device.phone.jump(CACHE_TIME);
    await device.phone.settle();
  }
  return leftovers(device);
}

/**
 * Now and then Chromium's type feedback holds on to a layout event, and through it to a closed screen, until further
 * screens are drawn. What the app has kept is in both counts.
 */
async function atRest(device: Device) {
  const first = await restAndCount(device);
  const second = await restAndCount(device);
  return second.listeners < first.listeners ? second : first;
}

const threeRounds = (browser: Browser, role: Role | null, samples: RouteSample[]) =>
  withDevice(browser, BUILDS.app, async (device): Promise<Figure[]> => {
    await device.page.addInitScript(trackSubscriptions);
    await device.startOnTestClock(role);
    await device.page.evaluate(trackTimers);
    await device.phone.control('reset', BASE);
    const start = await atRest(device);
    async function round() {
      for (const sample of samples) await openAndClose(device, sample);
      return atRest(device);
    }
    const first = await round();
    await round();
    const third = await round();

    const who = `${role ?? 'signed out'}, ${samples.length} routes`;
    const megabytes = ({ heap }: typeof first) => (heap / 2 ** 20).toFixed(1);
    const growth = third.heap / first.heap - 1;
    const timersLeft = third.timers.length > start.timers.length;
    return [
      {
        what: `${who}: heap, rounds 1 and 3`,
        measured: `${megabytes(first)}, ${megabytes(third)} MB (${(growth * 100).toFixed(1)}%)`,
        target: { text: 'within 10%', met: growth <= 0.1 },
      },
      {
        what: `${who}: listeners, rounds 1 and 3`,
        measured: `${first.listeners} + ${first.subscriptions}, ${third.listeners} + ${third.subscriptions}`,
        target: {
          text: 'none left',
          met: third.listeners <= first.listeners && third.subscriptions <= first.subscriptions,
        },
      },
      {
        what: `${who}: timers, before and after`,
        measured: `${start.timers.length}, ${third.timers.length}${timersLeft ? `\n${third.timers.join('\n')}` : ''}`,
        target: { text: 'none left', met: !timersLeft },
      },
    ];
  });

/**
 * Every route is opened by the user of its sample, each user on one phone that is never restarted.
 * This Chromium only interprets, as a phone's Hermes does. Otherwise it keeps the machine code of functions that have
 * become hot on the heap, where it looks like growth.
 */
export async function leaks() {
  const options = playwright.use?.launchOptions;
  const browser = await chromium.launch({
    ...options,
    args: [...(options?.args ?? []), '--js-flags=--no-opt --no-maglev --no-sparkplug'],
  });
  const samples = loadSamples();
  const roles = [...new Set(samples.map(({ role }) => role))];
  const samplesOf = (role: Role | null) => samples.filter((sample) => sample.role === role);
  const phones = roles.map((role) => threeRounds(browser, role, samplesOf(role)));
  return (await Promise.all(phones).finally(() => browser.close())).flat();
}
