/*
 * Times the opening of the routes in `MAIN_ROAD`, from the call to navigate until the back button
 * is drawn. In each round one signed-in device opens them in turn, going back to "Home" in
 * between. The floor's cold start serves as the yardstick for the machine's speed, and each
 * route's median is judged against it.
 */
import type { Browser } from '@playwright/test';
import type { RouteName } from '@/core/navigation/types';
import { loadSamples } from '../e2e/support/samples';
import { BUILDS } from './builds';
import { floorStart } from './coldStart';
import { type Device, withDevice } from './Device';
import { basis, type Figure, median, ratio } from './figures';
import { whenDrawn } from './whenDrawn';

const ROUNDS = 5;

/** Each of these draws its own title bar, so its back button shows only once its code has loaded and run. */
const MAIN_ROAD: RouteName[] = [
  'TaskDetail',
  'DepartureConfirmation',
  'TrailerBind',
  'ScanCode',
  'CarCheck',
  'Attendance',
  'ArrivalConfirmation',
  'NewFinishTask',
];
const BACK_BUTTON = '//*[@aria-label="返回" or @aria-label="关闭"]';

async function timeToOpen(device: Device, name: RouteName) {
  // The last step of a sample's path is the route itself, so its parameters are taken from there.
  // A route without a sample is opened with none.
  const sample = loadSamples().find(({ route }) => route === name);
  const params = sample?.path(device.backend).at(-1)?.params;
  await device.rest();
  // The watch has to be set before the navigation, and after the rest, so that earlier work is not
  // timed.
  await device.page.evaluate(whenDrawn, BACK_BUTTON);
  const time = await device.page.evaluate(
    async ({ name, params }) => {
      // Both times are read in the page, which keeps the traffic between test and browser out of
      // the result.
      const pressed = performance.now();
      window.phone.navigate(name, params);
      return (await window.drawn) - pressed;
    },
    { name, params },
  );
  await device.rest();
  await device.phone.control('navigate', 'Home');
  return time;
}

/** Every round starts the app anew: a route's first opening is its slowest. */
export async function openRoute(browser: Browser): Promise<Figure[]> {
  const floors: number[] = [];
  const routes = MAIN_ROAD.map((name) => ({ name, times: [] as number[] }));
  for (let round = 0; round < ROUNDS; round += 1) {
    // The floor is taken before and after the routes, so that a machine growing slower in between
    // shows in both. Five rounds give ten values, whose median is the mean of the fifth and sixth.
    floors.push(await floorStart(browser));
    await withDevice(browser, BUILDS.app, async (device) => {
      await device.startInRealTime('driver');
      // Comes after the start, which is not timed here and may run at full speed.
      await device.slowDown();
      for (const { name, times } of routes) times.push(await timeToOpen(device, name));
    });
    floors.push(await floorStart(browser));
  }
  const floor = median(floors);
  // With a floor of 800 ms, a route may take up to 400 ms.
  return [
    basis('cold start of the floor', floor),
    ...routes.map(({ name, times }) => ratio(`opening "${name}"`, median(times), floor, 0.5)),
  ];
}
