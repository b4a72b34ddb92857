/*
 * Tests the vehicle inventory when answers come late, get lost or never come. The recurring danger
 * is a mix-up: an answer about one vehicle or task arriving when the screen already shows another.
 * The tests therefore set a fault, carry on as an impatient driver would, end the fault, and check
 * which vehicle the form shows and what was sent. Transfers and claims are also followed into the
 * list, where the number of transfer buttons tells how many tasks are left to pass on.
 */
import { recognition } from '../../devserver/features/basicData/vehicles';
import { inventoryState, TASK } from '../../devserver/features/inventory/state';
import { scanVehicle } from '../capture/steps';
import { field, firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';
import { fillTrailerForm, TRAILER, transferTo } from './steps';

const API = '/api/carTrailerInventory';
const READ_PLATE = '/api/orderModify/getCarTrailerIdByImgId';

test("a slow claim does not swallow another vehicle's", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  const answer = backend.faults.hang(`${API}/updateActiveScanInventory`);
  // The second vehicle is claimed while the first claim is still unanswered. Both requests must go
  // out.
  for (const plate of ['苏EH7351', '皖K9127挂']) {
    await phone.tap('认领盘点任务');
    await scanVehicle(phone, plate);
    await phone.settle();
  }
  expect(backend.sent(`${API}/updateActiveScanInventory`)).toHaveLength(2);
  answer();
  // Both claims are answered by now, and the form must belong to the vehicle claimed last.
  await expect(field(phone, 'carTrailerId')).toContainText('皖K9127挂');
});

test('a plate photo whose reading is lost is not sent as that of another vehicle', async ({ signIn, backend }) => {
  // The backend will read this plate from the photo. It is the vehicle of the form, so a
  // successful reading has to end in WHETHER_YES.
  backend.use(recognition).plate = TRAILER;
  const phone = await signIn('driver');
  await fillTrailerForm(phone);
  await phone.settle();
  // Only the reading of the plate is cut off; the photos themselves can still be uploaded.
  const reconnect = backend.faults.drop(READ_PLATE);
  for (const key of ['spareTire', 'spareTire', 'carPlatePhoto']) {
    await phone.pick(phone.page.getByTestId(`slot-${key}`).getByLabel('添加照片').first());
    await phone.settle();
  }
  await phone.answerAlert(/网络/);
  await phone.tap('上传');
  await phone.tap('提交盘点');
  // The submission stops here, because it is not yet known whether the photo shows this vehicle.
  await expect(phone.alert).toBeVisible();
  reconnect();
  // Loading again repeats the reading, and only then does the inventory go out with a result for
  // isSameCar.
  await phone.answerAlert('车牌照片识别失败', '重新加载');
  await phone.tap('提交盘点');
  await phone.expectSent(`${API}/updateInventory`, expect.objectContaining({ isSameCar: 'WHETHER_YES' }));
});

test('nothing is entered until it is known which vehicle the form is about', async ({ signIn, backend }) => {
  // Set before signing in, so that already the first reading of the task fails.
  const reconnect = backend.faults.drop(`${API}/selectOne`);
  const phone = await signIn('driver');
  await phone.open('CheckCarTrailerInventory', { idFromRoute: TASK.tractor });
  await phone.expectText('数据加载失败，请检查网络');
  await expect(field(phone, 'remark')).toHaveCount(0);
  reconnect();
  await phone.tap('重新加载');
  await phone.settle();
  await phone.fill('码表公里数', '291900');

  // The scan changes the vehicle, but the check of it hangs. Until it is answered, neither the
  // mileage nor the photos may be entered, as they could end up with the wrong vehicle.
  const answer = backend.faults.hang(`${API}/checkInventoryCarTrailer`);
  await phone.tap('扫码');
  await scanVehicle(phone, TRAILER);
  await expect(field(phone, 'carTrailerId')).toContainText(TRAILER);
  await expect(phone.field('码表公里数')).not.toBeEditable();
  await phone.tap('盘点照片');
  await phone.expectToast('数据加载中，请稍后再试');
  answer();
  // The wheel hub field appears once the answer has told the form what it is about.
  await expect(field(phone, 'hubNum')).toBeVisible();
  await phone.expectRoute('CheckCarTrailerInventory');
});

test('a rejected inventory goes out again with its kept photos, which say nothing of the vehicle', async ({
  signIn,
  backend,
}) => {
  const plate = '沪K8216挂';
  const { tasks } = backend.use(inventoryState);
  // The plate alone may belong to several tasks, so the rejected one is picked by its status too.
  const rejected = tasks.find((task) => task.carTrailerId === plate && task.status?.name === 'AUDITSTATUS_REJECT');
  const phone = await signIn('driver');
  await phone.open('CheckCarTrailerInventory', { idFromRoute: rejected?.id });
  await phone.tap('扫码');
  await scanVehicle(phone, plate);
  await phone.settle();
  const regainSignal = backend.faults.lose(`${API}/updateInventory`);
  await phone.tap('提交盘点');
  await phone.settle();
  regainSignal();
  // It takes the place of the one whose answer was lost.
  await phone.tap('提交盘点');
  await phone.expectToast('盘点成功');
  await phone.expectRoute('Home');
  const sent = expect.objectContaining({ id: rejected?.id, isSameCar: 'WHETHER_NO', carIdGetType: 'QR_CODE_SCAN' });
  // Both requests reached the backend, and the repeat carries the same task id. The kept photos
  // are not taken as proof of the vehicle, hence WHETHER_NO in both.
  expect(backend.sent(`${API}/updateInventory`)).toEqual([sent, sent]);
});

test('a transfer that may have arrived unseen is asked about, and then shows in the list', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  await phone.tap(firstButton(phone, '转办'));
  // With the list cut off as well, the app cannot look up whether the transfer arrived, so its
  // outcome stays unknown.
  const regainSignal = backend.faults.drop(`${API}/selectPage`);
  backend.faults.lose(`${API}/updateTurnToDo`);
  await transferTo(phone, '苏州车队', '陈海涛');
  await phone.tap('取消');
  await phone.settle();
  regainSignal();
  await phone.tap(firstButton(phone, '转办'));
  await transferTo(phone, '苏州车队', '陈海涛');
  // The same transfer is tried again, and the app must ask before it risks sending it twice.
  await phone.answerAlert('上次提交的结果未知，可能已成功，仍然提交？', '取消');
  await phone.tap('取消');
  // Of the two transferable tasks one is left, so the first transfer had arrived after all.
  await expect(phone.page.getByRole('button', { name: '转办', exact: true })).toHaveCount(1);
});

test('a claim and a transfer whose answers are lost show in the list', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  const transferable = phone.page.getByRole('button', { name: '转办', exact: true });
  await expect(transferable).toHaveCount(2);
  backend.faults.lose(`${API}/updateTurnToDo`, 504);
  await phone.tap(firstButton(phone, '转办'));
  await transferTo(phone, '苏州车队', '陈海涛');
  await phone.tap('取消');
  // The list is readable here, so the transfer shows without a question: two buttons become one.
  await expect(transferable).toHaveCount(1);

  backend.faults.lose(`${API}/updateActiveScanInventory`);
  await phone.tap('认领盘点任务');
  await scanVehicle(phone, '皖K9127挂');
  await expect(field(phone, 'carTrailerId')).toContainText('皖K9127挂');
});

test('a transfer that succeeds late leaves the drawer of another task open', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  await phone.tap(firstButton(phone, '转办'));
  const answer = backend.faults.hang(`${API}/updateTurnToDo`);
  await transferTo(phone, '苏州车队', '陈海涛');
  // Leaves the first task's drawer while its transfer is still unanswered.
  await phone.back();
  await phone.tap(phone.page.getByRole('button', { name: '转办', exact: true }).nth(1));
  await expect(field(phone, 'carTrailerId')).toContainText(TRAILER);
  answer();
  await phone.expectToast('转办成功');
  await phone.settle();
  // The late success belongs to the first task. Closing the drawer on it would take away the
  // second one, which the driver is working on.
  await expect(field(phone, 'carTrailerId')).toContainText(TRAILER);
});

test('an inventory goes out as it was at the press, though the driver leaves while his position is sought', async ({
  signIn,
  backend,
}) => {
  const task = backend.use(inventoryState).currentOf('沪K8216挂');
  // Without a stored address the form has to look one up.
  Object.assign(task ?? {}, { inventoryAddress: null });
  // The address lookup fails while the form opens and hangs at the press. The inventory is thus
  // still waiting for a position when the driver leaves.
  const regainSignal = backend.faults.fail('/v3/geocode/regeo');
  const phone = await signIn('driver');
  await phone.open('CheckCarTrailerInventory', { idFromRoute: task?.id });
  await phone.settle();
  regainSignal();
  const answer = backend.faults.hang('/v3/geocode/regeo');
  await phone.tap('提交盘点');
  await phone.back();
  await phone.expectRoute('Home');
  answer();
  await phone.expectToast('盘点成功');
  // The values are those the form held at the press, and the one entry shows that leaving neither
  // stopped the request nor repeated it.
  expect(backend.sent(`${API}/updateInventory`)).toMatchObject([{ id: task?.id, hubNum: 0, spareTireNum: 2 }]);
});
