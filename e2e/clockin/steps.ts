import type { Phone } from '../support/Phone';
import { expect } from '../support/test';
import { drawerOf } from './punch';

/** Takes the two photos that the open clock-in at the dock requires. */
export async function photographDock(phone: Phone) {
  const tiles = phone.page.getByRole('button', { name: '添加照片' });
  const photos = phone.page.getByRole('button', { name: '查看' });
  await phone.tap(tiles.last());
  await phone.pick('拍照');
  await expect(photos).toHaveCount(1);
  await phone.pick(tiles.first());
  await expect(photos).toHaveCount(2);
}

/** Fills in the open make-up application for an arrival. */
export async function requestMakeUp(phone: Phone) {
  await phone.fill('打卡异常说明：', '手机没电');
  await phone.tap(drawerOf(phone).getByRole('button', { name: '实际到达时间' }));
  await phone.tap(phone.page.getByRole('radio', { name: '09时' }));
  await phone.tap(phone.page.getByTestId('picker-sheet').getByRole('button', { name: '确认' }));
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await expect(phone.button('查看')).toBeVisible();
}
