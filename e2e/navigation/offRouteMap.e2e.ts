/*
 * Opens the off-route map from the task detail, first with its script failing and then after a
 * retry. The map is drawn inside an iframe, so its lines, pins and error are looked up through a
 * frame locator, while the loading sign belongs to the page around it.
 */
import { expect, test } from '../support/test';
import { orderId } from './steps';

test('the map draws lines and pins; without its API it offers a retry', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const map = phone.page.frameLocator('iframe');
  await phone.open('TaskDetail', { id: orderId });

  const restore = backend.faults.fail('/maps');
  await phone.tap('地图');
  await expect(map.getByRole('alert')).toContainText('地图加载失败: 高德地图API未加载，请检查网络连接和API Key');
  await phone.screenshot('navigation-map-error');
  restore();
  await map.getByRole('button', { name: '点击重试' }).click();

  const lines = map.locator('[data-kind=Polyline]');
  await expect(lines).toHaveCount(3);
  // The colours are compared in drawing order, so a swapped line fails here as well as a missing
  // one.
  expect(await lines.evaluateAll((all) => all.map((line) => line.getAttribute('stroke')))).toEqual([
    '#3366FF',
    '#00FF00',
    '#FF0000',
  ]);
  await expect(map.locator('[data-kind=Marker]')).toHaveCount(4);
  await expect(phone.page.getByLabel('加载中')).toBeHidden();
  // One request in total: the failed load and the retry together ask for the detail just once.
  expect(backend.sent('/api/taskRoute/selectOffRouteDetail')).toEqual([{ orderId }]);
  await phone.screenshot('navigation-map');

  await phone.tap('关闭');
  // Without any detail the map itself must still appear, with no lines and no lasting loading
  // sign.
  backend.faults.empty('/api/taskRoute/selectOffRouteDetail');
  await phone.tap('地图');
  await expect(map.locator('svg')).toBeVisible();
  await expect(lines).toHaveCount(0);
  await expect(phone.page.getByLabel('加载中')).toBeHidden();
});
