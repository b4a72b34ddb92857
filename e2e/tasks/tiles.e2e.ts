/*
 * Taps the shortcut tiles of two order screens and checks that they open the right route and that
 * going back returns to the same order. One test is made per screen and walks through its tiles in
 * a single session, so a round trip has to end on the order before the next tile can be tapped.
 */
import { inventoryState } from '../../devserver/features/inventory/state';
import { ORDER } from '../../devserver/features/tasks/state';
import { test } from '../support/test';

const SIDE_TASKS = [
  ['集中加油', 'QrCode'],
  ['费用报销', 'IncidentReporting'],
  ['事件上报', 'NewEventReport'],
  ['尿素加注', 'ScanCode'],
  ['车辆盘点', 'OrderCheckCarTrailer'],
] as const;

const SCREENS = [
  ['TaskDetail', [...SIDE_TASKS, ['在途检查', 'CarCheck']]],
  ['NewCostDetail', [...SIDE_TASKS, ['靠台打卡', 'CarStage'], ['出车检查', 'CarCheck']]],
] as const;

for (const [screen, tiles] of SCREENS) {
  test(`the tiles of ${screen} open their screens and lead back to the order`, async ({ signIn, backend }) => {
    backend.use(inventoryState).makeDue('沪DA1286');
    const phone = await signIn('driver');
    await phone.open(screen, { id: ORDER.internal });
    for (const [tile, route] of tiles) {
      await phone.tap(tile);
      await phone.expectRoute(route);
      await phone.settle();
      await phone.back();
      await phone.expectRoute(screen);
      // The route alone would not tell which order is shown, so its id is looked for as well.
      await phone.expectText(new RegExp(ORDER.internal));
    }
  });
}
