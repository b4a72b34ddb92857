import type { Phone } from '../support/Phone';
import { expect } from '../support/test';

export const drawerOf = (phone: Phone) => phone.page.getByTestId('drawer');

/** Expects the clock-in drawer to report success and then to close itself. */
export async function expectClockedIn(phone: Phone) {
  await phone.expectToast('打卡成功！');
  await phone.jump(2000);
  await expect(drawerOf(phone)).toBeHidden();
}

export async function punch(phone: Phone, label: '出发打卡' | '到达打卡') {
  await phone.tap(drawerOf(phone).getByRole('button', { name: label }));
  await expectClockedIn(phone);
}
