/*
 * Fills in an empty run from scratch, with a start that is chosen twice and three stops of which
 * one is deleted. The insert that leaves is then checked for what must be in it and for what must
 * not.
 */
import { expect, test } from '../support/test';
import { formSteps } from './formSteps';

test('the first of three stops is deleted, and a place of a mode that was left is not sent', async ({
  signIn,
  backend,
}) => {
  test.slow();
  const phone = await signIn('leader');
  const form = formSteps(phone);
  await phone.open('AddOrder');
  await form.select('businessType', '放空业务');
  await form.place('start_', '宁波北仑网点');
  // The second start is of the other mode and fills another field, so 宁波 may linger in the field
  // that was left.
  await form.place('start_', '上海分拨中心');
  await form.place('end_', '合肥分拨中心');

  // Each stop needs its row first, so the button is pressed before row 0, 1 or 2 is filled.
  for (const [row, stop] of ['杭州分拨中心', '苏州分拨中心', '南京分拨中心'].entries()) {
    await phone.tap('+新增途经地');
    await form.place('ordersStopList[].', stop, row);
  }
  // The first delete button belongs to 杭州. The two stops that remain must be numbered 1 and 2
  // again.
  await phone.tap(phone.page.getByRole('button', { name: '删除', exact: true }).first());
  await phone.screenshot('orders-stops');

  await form.select('businessCategory', '加油放空');
  await form.select('idlerType', '计划放空');
  await form.times('', '12', '13');
  await form.select('carFeature', '单车');
  await form.search('carIdConfig', '苏EJ2049');
  await form.search('driverFirstConfig', '张建国');
  await phone.settle();
  await phone.tap('提交并审核');

  const insert = '/api/order/insertOrderBatchList';
  await phone.expectSent(insert, [
    expect.objectContaining({
      actualSchedule: '上海分拨中心-苏州分拨中心-南京分拨中心-合肥分拨中心',
      ordersStopList: [expect.objectContaining({ seq: 1 }), expect.objectContaining({ seq: 2 })],
    }),
  ]);
  // Searching the whole body as text finds a leftover in whichever field it might hide.
  expect(JSON.stringify(backend.sent(insert))).not.toMatch(/宁波|杭州/);
});
