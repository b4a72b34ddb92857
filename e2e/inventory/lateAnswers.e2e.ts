import { recognition } from '../../devserver/features/basicData/vehicles';
import { TASK } from '../../devserver/features/inventory/state';
import { scanVehicle } from '../capture/steps';
import { field } from '../support/formSteps';
import { expect, test } from '../support/test';

const API = '/api/carTrailerInventory';
const READ_PLATE = '/api/orderModify/getCarTrailerIdByImgId';
const TRAILER = '苏E4468挂';

test("a slow claim does not swallow another vehicle's", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarTrailerInventory');
  const answer = backend.faults.hang(`${API}/updateActiveScanInventory`);
  for (const plate of ['苏EH7351', '皖K9127挂']) {
    await phone.tap('认领盘点任务');
    await scanVehicle(phone, plate);
    await phone.settle();
  }
  expect(backend.sent(`${API}/updateActiveScanInventory`)).toHaveLength(2);
  answer();
  await expect(field(phone, 'carTrailerId')).toContainText('皖K9127挂');
});

test('a plate photo whose reading is lost is not sent as that of another vehicle', async ({ signIn, backend }) => {
  backend.use(recognition).plate = TRAILER;
  const phone = await signIn('driver');
  await phone.open('CheckCarTrailerInventory', { idFromRoute: TASK.trailer });
  await phone.tap('扫码');
  await scanVehicle(phone, TRAILER);
  for (const name of ['hubNum', 'spareTireNum']) await phone.tap(field(phone, name).getByText('0个'));
  await phone.tap('盘点照片');
  await phone.expectText('（最多上传6张）');
  await phone.settle();
  const reconnect = backend.faults.drop(READ_PLATE);
  for (const key of ['spareTire', 'spareTire', 'carPlatePhoto']) {
    await phone.pick(phone.page.getByTestId(`slot-${key}`).getByLabel('添加照片').first());
    await phone.settle();
  }
  await phone.answerAlert(/网络/);
  await phone.tap('上传');
  await phone.tap('提交盘点');
  await expect(phone.alert).toBeVisible();
  reconnect();
  await phone.answerAlert('车牌照片识别失败', '重新加载');
  await phone.tap('提交盘点');
  await phone.expectSent(`${API}/updateInventory`, expect.objectContaining({ isSameCar: 'WHETHER_YES' }));
});
