/*
 * Scrolls through a long order list and records the largest number of cards mounted at one time.
 * The limit is the same for 200 and 1000 rows.
 */
import { expect, test } from '../support/test';

/** The first page, which stays, and seven screens of cards. */
const MOST_CARDS = 36;

for (const total of [200, 1000]) {
  test(`a list that holds ${total} rows mounts only a few screens of them`, async ({ signIn, backend }) => {
    const rows = Array.from({ length: total }, (_, id) => ({ id, carId: '沪DA1286', actualSchedule: `班次${id}` }));
    backend.faults.answer('/api/App/selectOrderExtendPage', { rows, total });
    const phone = await signIn('driver');
    await phone.open('OrderHistory');
    await phone.expectText('班次0');
    await phone.page.mouse.move(180, 400);

    const cards = phone.page.getByText(/^班次\d+$/);
    let most = 0;
    for (let reached = 0; reached < 100; ) {
      await phone.page.mouse.wheel(0, 2000);
      await phone.wait(200);
      const mounted = await cards.allTextContents();
      most = Math.max(most, mounted.length);
      // The last mounted card tells how far the list has come: 班次57 gives 57, and the loop stops
      // from 100 on.
      reached = Number(mounted.at(-1)?.replace('班次', ''));
    }
    expect(most).toBeLessThanOrEqual(MOST_CARDS);
  });
}
