/*
 * Drives the vehicle inventory through the phone: filling the form and its photo set, claiming a
 * task, switching to another vehicle, sending again after a refused check, transferring a task and
 * reading a plate by camera. Where a test needs a certain plate reading or a fault, it sets this
 * up before the step that depends on it. Results are checked on both sides, by the route and texts
 * on screen and by the bodies the backend received.
 */
import { recognition } from '../../devserver/features/basicData/vehicles';
import { inventoryState, TASK } from '../../devserver/features/inventory/state';
import { centres } from '../../devserver/fleet/sites';
import { recognisePlate, scanVehicle } from '../capture/steps';
import { field, firstButton } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { photograph, TRAILER, transferTo } from './steps';

const API = '/api/carTrailerInventory';
const TRACTOR = '苏EH7351';

/**
 * Looks the option up inside its field, because texts such as 有 or 0个 occur in more than one
 * field.
 */
const choose = (phone: Phone, name: string, option: string) => phone.tap(field(phone, name).getByText(option));

test('a driver takes the full inventory of a tractor', async ({ signIn, backend }) => {
  // Makes the plate photo read as the scanned tractor, which `isSameCar: 'WHETHER_YES'` below
  // rests on.
  backend.use(recognition).plate = TRACTOR;
  const phone = await signIn('driver');
  await phone.tap('工作台');
  await phone.tap('车辆盘点');
  await phone.tap(firstButton(phone, '去盘点'));
  await phone.tap('扫码');
  await scanVehicle(phone, TRACTOR);
  await choose(phone, 'headDrivingLicense', '有');
  await choose(phone, 'headOperateLicense', '有');
  await choose(phone, 'headSpareKey', '无');
  await phone.tap('业务状态');
  await phone.tap('确定');
  await phone.tap('运行线路');
  await phone.tap('上海-南京');
  await phone.fill('码表公里数', '291900');
  // Pressed early on purpose: the form is filled in, but there are no photos yet, so the alert has
  // to stop the sending.
  await phone.tap('提交盘点');
  await phone.answerAlert('请补齐全部盘点照片');

  await phone.tap('盘点照片');
  await phone.expectText('轮端盖润滑油照片*（2张）');
  // Leaves `tractorBody` one short, so the upload is refused with 需要2张，当前1张. The next call adds
  // just one, because `photograph` counts on top of the photos already held: 1 + 1 = 2.
  await photograph(phone, { carPlatePhoto: 1, tractorBody: 1 });
  await phone.tap('上传');
  await phone.answerAlert('车体照片照片数量不足，需要2张，当前1张');
  await photograph(phone, { tractorBody: 1, cabInterior: 2, vinChassis: 1, instrumentCluster: 1 });
  await photograph(phone, { vehicleNameplate: 1, doubleCertAndSpareKey: 1, wheelEndCapLube: 2 });
  await phone.screenshot('inventory-photos');
  await phone.tap('上传');

  // A second visit neither reads the plate again nor forgets the reading.
  await phone.tap('修改照片');
  await phone.expectRoute('InventoryPhotos');
  await phone.tap('上传');
  await phone.expectRoute('CheckCarTrailerInventory');
  await phone.tap('提交盘点');
  await phone.expectToast('盘点成功');
  expect(backend.sent('/api/orderModify/getCarTrailerIdByImgId')).toHaveLength(1);
  // The one-element array also rules out a body sent by the early press. The pattern for the time
  // leaves only minutes and seconds open, so it relies on the clock the tests run under.
  expect(backend.sent(`${API}/updateInventory`)).toEqual([
    {
      id: TASK.tractor,
      carTrailerId: TRACTOR,
      fleetName: '苏州车队',
      businessStatus: 'IN_SERVICE',
      shipmentScheduleName: '上海-南京',
      headDrivingLicense: 'WHETHER_YES',
      headOperateLicense: 'WHETHER_YES',
      headSpareKey: 'WHETHER_NO',
      meterKilometers: '291900',
      remark: '',
      inventoryTime: expect.stringMatching(/^2026-06-15 10:\d\d:\d\d$/),
      inventoryAddress: centres.shanghai.address,
      inventoryLat: centres.shanghai.latitude,
      inventoryLng: centres.shanghai.longitude,
      inventoryImgRange: expect.objectContaining({ wheelEndCapLube: [expect.any(String), expect.any(String)] }),
      isSameCar: 'WHETHER_YES',
      carIdGetType: 'QR_CODE_SCAN',
      whetherSimplify: 'WHETHER_NO',
    },
  ]);
  await phone.expectRoute('CarTrailerInventory');
  await phone.tap(firstButton(phone, '去编辑'));
  await expect(phone.field('码表公里数')).toHaveValue('291900');
  // A submitted inventory opens with its stored values but without the scan button, so its vehicle
  // cannot be changed by scanning.
  await expect(phone.page.getByLabel('扫码')).toHaveCount(0);
  await phone.screenshot('inventory-form');
});

test('a refused claim stays on the list; an accepted one opens the form', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  await phone.tap('认领盘点任务');
  await scanVehicle(phone, '沪DB5072');
  await phone.expectToast('该车辆本月已盘点，无需认领');
  await phone.expectRoute('CarTrailerInventory');

  // Replaces the answer to the claim with an accepted task, so the second scan goes on to the form
  // where the first one stayed on the list.
  backend.faults.answer(`${API}/updateActiveScanInventory`, { id: TASK.unclaimed, carTrailerId: '皖K9127挂' });
  await phone.tap('认领盘点任务');
  await scanVehicle(phone, '皖K9127挂');
  await phone.expectRoute('CheckCarTrailerInventory');
  await expect(field(phone, 'carTrailerId')).toContainText('皖K9127挂');
  await expect(field(phone, 'hubNum')).toBeVisible();
  // Lets open calls finish, so that a surplus check would show up in the exact comparison below.
  await phone.settle();
  expect(backend.sent(`${API}/checkInventoryCarTrailer`)).toEqual([{ id: '4', carTrailerId: '皖K9127挂' }]);
});

test("scanning another vehicle moves an order's inventory to that vehicle's task", async ({ signIn, backend }) => {
  backend.use(recognition).plate = TRAILER;
  const phone = await signIn('driver');
  await phone.open('OrderCheckCarTrailer', { costInfo: { carId: TRACTOR } });
  await phone.tap(`车牌号：${TRACTOR}`);
  await expect(field(phone, 'meterKilometers')).toBeVisible();
  // The calls made on opening must be over before the check is held back, or the fault could catch
  // the tractor's check instead of the trailer's.
  await phone.settle();
  const answerCheck = backend.faults.hang(`${API}/checkInventoryCarTrailer`);
  await phone.tap('扫码');
  await scanVehicle(phone, TRAILER);
  await expect(field(phone, 'carTrailerId')).toContainText(TRAILER);
  // The new plate is already on screen while its check is unanswered. Submitting has to stay
  // barred until then, or the form could go out under the wrong task.
  await expect(firstButton(phone, '提交盘点')).toBeDisabled();
  answerCheck();
  await choose(phone, 'hubNum', '0个');
  await choose(phone, 'spareTireNum', '0个');
  await phone.screenshot('inventory-trailer');
  await phone.tap('盘点照片');
  await phone.expectText('车挂盘点', '（最多上传6张）');
  // The plate is the last photo of this set, so its reading may well arrive after the set is handed over.
  const answerReading = backend.faults.hang('/api/orderModify/getCarTrailerIdByImgId');
  await photograph(phone, { spareTire: 2, carPlatePhoto: 1 });
  await phone.tap('上传');
  await phone.expectRoute('CheckCarTrailerInventory');
  // The form is back on screen by now. The late reading must still find its way there, since the
  // body sent below has to say `isSameCar: 'WHETHER_YES'`.
  answerReading();
  await phone.settle();
  await phone.tap('提交盘点');
  await phone.expectSent(
    `${API}/updateInventory`,
    expect.objectContaining({
      id: TASK.trailer,
      carTrailerId: TRAILER,
      hubNum: 0,
      spareTireNum: 0,
      isSameCar: 'WHETHER_YES',
      whetherSimplify: 'WHETHER_YES',
    }),
  );
  // Leads back to the order's screen, where this form was opened, and not to the inventory list.
  await phone.expectRoute('OrderCheckCarTrailer');
});

test('a linked task opens at once, and a refused plate check asks before sending', async ({ signIn, backend }) => {
  backend.faults.refuse(`${API}/checkInventoryCarTrailer`, '该车已提交盘点');
  const id = backend.use(inventoryState).currentOf('沪K8216挂')?.id;
  const phone = await signIn('driver');
  // The navigation comes from outside instead of from a tap, so the app must have reached its
  // first route before.
  await phone.firstRoute();
  await phone.control('navigate', 'CarTrailerInventory', { id });
  await phone.expectToast('该车已提交盘点');
  await phone.tap('提交盘点');
  await phone.answerAlert('该车已提交盘点，确定重新提交吗？', '取消');
  // Without this wait, an empty list could just mean that a wrongly sent call had not arrived yet.
  await phone.settle();
  expect(backend.sent(`${API}/updateInventory`)).toEqual([]);
  await phone.tap('提交盘点');
  await phone.answerAlert('该车已提交盘点，确定重新提交吗？', '确定');
  await phone.expectSent(`${API}/updateInventory`, expect.objectContaining({ id, hubNum: 0, spareTireNum: 2 }));
});

test('a task is handed to a driver of another fleet; a refusal keeps the drawer open', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  await phone.tap(firstButton(phone, '转办'));
  await phone.tap('确认转办');
  await phone.expectText('请选择转办车队');
  await transferTo(phone, '上海一车队', '张建国');
  await phone.expectToast('不能转办给自己');
  await expect(field(phone, 'noticeUserName')).toHaveText(/张建国$/);
  await phone.screenshot('inventory-transfer');

  // Choosing another fleet must drop the driver picked from the first one. Confirming then asks
  // for a driver instead of handing the task to somebody outside the chosen fleet.
  await phone.tap('转办车队');
  await phone.tap('苏州车队');
  await phone.tap('确认转办');
  await expect(field(phone, 'noticeUserName').getByRole('alert')).toHaveText('请选择转办人');
  await phone.tap('转办人');
  await phone.tap('陈海涛');
  await phone.tap('确认转办');
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
  // The first body is the transfer that was refused, so it is cut off. Exactly one may follow,
  // which shows that the press without a driver sent nothing.
  expect(backend.sent(`${API}/updateTurnToDo`).slice(1)).toEqual([
    { id: TASK.tractor, noticeUserEmpId: 'driver03', noticeUserName: '陈海涛' },
  ]);
});

test('the plate camera advises typing after its first failure, and reopens as it was left', async ({
  signIn,
  backend,
}) => {
  // With no plate to report, the recognition fails, which brings up the advice to type.
  backend.use(recognition).plate = null;
  const phone = await signIn('driver');
  await phone.open('PlateRecognition');
  await phone.tap('识别车牌');
  await phone.tap('当前模式：白天');
  await phone.expectText('当前模式：夜晚');
  await phone.screenshot('inventory-aiming');
  await recognisePlate(phone);
  await phone.answerAlert('识别失败，建议返回手动输入');

  backend.use(recognition).plate = TRAILER;
  await phone.tap('识别车牌');
  // The camera comes back as the failed attempt left it, so a new picture has to be asked for
  // before the next recognition.
  await phone.tap('重拍');
  await recognisePlate(phone);
  await phone.expectText(TRAILER);
  await phone.tap('确定');
  await expect(phone.page.getByText(TRAILER)).toHaveCount(0);
});
