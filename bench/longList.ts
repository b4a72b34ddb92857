/*
 * Checks that a long list keeps no more rows mounted when it has more to show. The order history
 * is opened with 200 and with 1,000 made-up rows and scrolled to its end, and the rows in the page
 * are counted. These are counts, not times, so both runs can share the machine.
 */
import type { Browser } from '@playwright/test';
import { BUILDS } from './builds';
import { withDevice } from './Device';
import type { Figure } from './figures';

/** Scrolls the order history down to its last row, and counts the rows that stay mounted there. */
const rowsMounted = (browser: Browser, total: number) =>
  withDevice(browser, BUILDS.app, async (device) => {
    const { page, phone, backend } = device;
    const rows = Array.from({ length: total }, (_, id) => ({ id, carId: '沪DA1286', actualSchedule: `班次${id}` }));
    // Set before the app starts, so that the first request already gets these rows.
    backend.faults.answer('/api/App/selectOrderExtendPage', { rows, total });
    await device.startOnTestClock('driver');
    await phone.open('OrderHistory');
    await phone.expectText('班次0');
    // Wheel events go to what lies under the mouse, so it has to be over the list.
    await page.mouse.move(180, 400);

    const cards = page.getByText(/^班次\d+$/);
    // Five turns with the last row in place, "班次199" of 200, give the list time to unmount the
    // rows left behind.
    for (let turnsAtEnd = 0; turnsAtEnd < 5; ) {
      await page.mouse.wheel(0, 5000);
      await phone.wait(200);
      if ((await cards.last().textContent()) === `班次${total - 1}`) turnsAtEnd += 1;
    }
    await phone.settle();
    return cards.count();
  });

export async function longList(browser: Browser): Promise<Figure[]> {
  const [few, many] = await Promise.all([rowsMounted(browser, 200), rowsMounted(browser, 1000)]);
  return [
    { what: 'rows mounted of 200', measured: `${few}` },
    { what: 'rows mounted of 1,000', measured: `${many}`, target: { text: 'no more than of 200', met: many <= few } },
  ];
}
