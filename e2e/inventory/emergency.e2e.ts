/*
 * Tests the count of a vehicle's emergency kit, from the to-do item to the stored result. The
 * backend's task is read or altered directly to give a known start, and the drawer is then worked
 * like a user would. Besides the plain count, the tests cover a record that fails to load, a
 * drawer left open and an answer that is lost; in these, nothing of an earlier task may remain on
 * the screen.
 */
import { inventoryState, TASK } from '../../devserver/features/inventory/state';
import { centres } from '../../devserver/fleet/sites';
import { byId } from '../../devserver/framework/rows';
import { expect, test } from '../support/test';

const API = '/api/carTrailerInventory';

test('a to-do item opens the kit count; two items are short', async ({ signIn, backend }) => {
  const fullKit = { fireExtinguisherNum: 2, tripodNum: 1, reflectiveVestNum: 2, triangleWoodStopNum: 2, bucketNum: 2 };
  // Sets the task's numbers before the app reads them, so that the shortages below follow from
  // known amounts.
  Object.assign(byId(backend.use(inventoryState).tasks, TASK.kit), fullKit);
  const phone = await signIn('driver');
  await phone.open('Task');
  await phone.tap('去盘点物资');
  await phone.expectText(centres.shanghai.address);
  // The first button of a field takes one away: extinguishers go from 2 to 1 and tripods from 1 to
  // 0.
  for (const name of ['fireExtinguisherNum', 'tripodNum']) {
    await phone.tap(phone.page.getByTestId(`field-${name}`).getByRole('button').first());
  }
  await phone.tap('业务状态');
  await phone.tap('确定');
  await phone.screenshot('inventory-kit');
  await phone.tap('完成盘点');
  // A count without a photo is turned back, which the single request checked below confirms.
  await phone.expectText('上传的照片数量不够，请补充');
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await expect(phone.page.getByTestId('field-annex').getByLabel('查看')).toBeVisible();
  await phone.tap('完成盘点');
  await phone.expectToast('盘点成功');

  // The later properties override those spread from fullKit, so only the two reduced items differ.
  // Each is one short (2 to 1 and 1 to 0), which gives the two entries of missObject.
  expect(backend.sent(`${API}/updateInventory`)).toEqual([
    {
      ...fullKit,
      id: TASK.kit,
      carTrailerId: '沪DA1286',
      fleetName: '上海一车队',
      businessStatus: 'IN_SERVICE',
      inventoryTime: expect.stringMatching(/^2026-06-15 10:/),
      inventoryAddress: centres.shanghai.address,
      remark: '',
      fireExtinguisherNum: 1,
      tripodNum: 0,
      missObject: '1个灭火器,1个三脚架',
      annexList: [expect.any(String)],
    },
  ]);
  // Once counted, the task can no longer be passed on to someone else.
  await expect(phone.page.getByRole('button', { name: '转办' })).toHaveCount(0);
  await phone.screenshot('inventory-kit-list');
});

test("a record that fails to load shows nothing of the previous task's and cannot be sent", async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('EmergencyInventory', { id: TASK.kit });
  // The first record must really be shown before the refusal, or there would be nothing that could
  // wrongly remain.
  await expect(phone.field('车牌号')).toHaveValue('沪DA1286');
  await phone.expectText('2个灭火器,1个三脚架,2件反光背心,2个三角木止退器,2桶水桶');
  await phone.tap('收起');

  backend.faults.refuse(`${API}/selectOne`, '记录不存在');
  await phone.tap('去编辑');
  await phone.expectToast('记录不存在');
  // A count of zero means the field is gone altogether, not merely hidden or emptied.
  await expect(phone.field('车牌号')).toHaveCount(0);
  await expect(phone.button('完成盘点')).toHaveCount(0);
});

test('a drawer that was left open does not greet the next visit', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('EmergencyInventory');
  await phone.tap('转办');
  await phone.tap('返回');
  await phone.settle();
  // Coming back by another screen must show the list alone, although the drawer was open when the
  // first one was left.
  await phone.open('CarTrailerInventory');
  await phone.expectText('去盘点');
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
});

test('a count whose answer is lost is found done, and closes its drawer', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('EmergencyInventory', { id: TASK.kit });
  await phone.tap('业务状态');
  await phone.tap('确定');
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await phone.settle();
  backend.faults.lose(`${API}/updateInventory`);
  await phone.tap('完成盘点');
  // An answered count says 盘点成功. This more general message appears when the outcome had to be
  // found out after the answer was lost.
  await phone.expectToast('操作成功');
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
  await expect(phone.button('转办')).toHaveCount(0);
});
