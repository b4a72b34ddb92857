/*
 * Walks one task through the demo page from the list to arrival, as a single long scenario. The
 * app runs in an iframe, while the controls for camera codes, navigation events, position and push
 * messages sit on the page around it, so the helpers split into those that act in the frame and
 * those that act outside it. The steps build on one another and can't be reordered.
 */
import type { Locator } from '@playwright/test';
import { centres } from '../../devserver/fleet/sites';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import { expect, test } from '../support/test';

test("the demo page's controls take a task from the list to its arrival", async ({ signIn }) => {
  test.slow();
  const phone = await signIn();
  const { page } = phone;
  await page.setViewportSize({ width: 1100, height: 900 });
  await page.goto('/demo');

  const app = page.frameLocator('iframe');
  const buttons = (name: string) => app.getByRole('button', { name, exact: true });
  const choose = (control: string, option: string) => page.getByLabel(control, { exact: true }).selectOption(option);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const expectShown = (text: string) => expect(app.getByText(text).filter({ visible: true }).last()).toBeVisible();
  // A string means the last button with exactly that name in the frame; a locator is tapped as
  // given, for targets that such a lookup would miss.
  async function tap(...targets: (string | Locator)[]) {
    for (const target of targets) await phone.tap(typeof target === 'string' ? buttons(target).last() : target);
  }
  // The code is chosen only once the camera shows. Waiting for "Holding nothing." before going on
  // keeps the first plate from being in front of the camera at the second scan.
  async function scan(plate: string, next: string) {
    await expect(app.getByTestId('camera-preview')).toBeVisible();
    await choose('Known codes', plate);
    await expect(buttons(next)).toBeVisible();
    await expect(page.getByText('Holding nothing.')).toBeVisible();
    await tap(next);
  }
  async function punch(label: string) {
    await tap(app.getByTestId('drawer').getByRole('button', { name: label }));
    await expectShown('打卡地点');
  }

  await tap('任务', '全部任务', buttons('去完成').nth(1), '发车确认', '确认');
  await expect(app.getByTestId('drawer')).toContainText('主驾司机');
  await tap('确认', '去完成');
  await scan(tractors[0].id, '下一步');
  await scan(trailers[0].id, '绑定');
  await expectShown(`车牌号：${tractors[0].id}`);

  await tap('去完成');
  // Each photo must have its 查看 button before the next is added: the third pass waits for exactly
  // three.
  for (let taken = 1; taken <= 7; taken++) {
    await tap('添加照片');
    await expect(buttons('查看')).toHaveCount(taken);
  }
  for (const answers of await app.getByRole('radiogroup').all()) await answers.getByRole('radio').first().click();
  await tap(app.getByRole('checkbox', { name: '无异常' }), '提交');
  await punch('出发打卡');

  await tap('标准路线导航', '标准路线', '在途服务');
  await expectShown('堵车取证');
  await choose('Navigation event', 'Twelve hours to go');
  await press('Happens');
  await expectShown('预计时间延误');
  await choose('Navigation event', 'Drawer is taken away');
  await press('Happens');
  await tap('退出导航');

  await press('Back');
  await choose('Position', centres.hangzhou.name);
  await tap('到达确认', '确认');
  await punch('到达打卡');

  await choose('Push message', 'Refuelling to confirm');
  await press('Arrives');
  await expect(buttons('去确认')).toBeVisible();
});
