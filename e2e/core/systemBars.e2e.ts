/*
 * Checks that content at the bottom of the screen stays clear of the system's bottom bar, in a
 * drawer and on pages without the usual frame. Both tests share one measurement, taken after
 * everything around the target has been scrolled to its end.
 */
import type { Locator } from '@playwright/test';
import { REPORT } from '../../devserver/features/costs/reportState';
import { type Phone, SYSTEM_BARS } from '../support/Phone';
import { expect, test } from '../support/test';

async function expectAboveBar(phone: Phone, target: Locator) {
  await phone.settle();
  // Scrolls each ancestor with automatic overflow to its end, since the target's lowest content
  // may otherwise be out of view.
  await target.evaluate((element) => {
    for (let holder = element.parentElement; holder; holder = holder.parentElement) {
      if (getComputedStyle(holder).overflowY === 'auto') holder.scrollTop = holder.scrollHeight;
    }
  });
  // The free space is the window height less the target's lower edge: 640 and 600 leave 40.
  const freeBelow = () => target.evaluate((element) => innerHeight - element.getBoundingClientRect().bottom);
  await expect.poll(freeBelow).toBeGreaterThanOrEqual(SYSTEM_BARS.bottom);
}

test('a drawer beside its screen keeps above the bar, and its search keeps the keyboard', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('DriverConfitmDetail', { id: REPORT.waiting });
  await phone.tap('去确认');
  await expectAboveBar(phone, phone.button('确认'));
  await phone.screenshot('bars/confirm');

  await phone.tap(/修改车牌/);
  await phone.settle();
  // The unanswered search keeps the loading sign up while the focus is checked.
  backend.faults.hang('/api/basicDataPub/car/selectByIdAndType');
  await phone.fill('输入车牌号', '沪D');
  await phone.settle();
  await expect(phone.page.getByLabel('加载中')).toBeVisible();
  await expect(phone.field('输入车牌号')).toBeFocused();
  await phone.screenshot('bars/search');
});

test('pages without the usual frame end above the bar', async ({ signIn }) => {
  const service = await signIn('service');
  await expectAboveBar(service, service.text('举报邮箱'));
  await service.screenshot('bars/serviceHome');

  const driver = await signIn('driver');
  await driver.open('NaviOverlayDemo');
  await expectAboveBar(driver, driver.button('关闭并返回导航'));
  await driver.open('Pemo');
  await expectAboveBar(driver, driver.page.getByTestId('web-view'));
});
