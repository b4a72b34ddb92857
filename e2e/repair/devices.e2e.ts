/*
 * Reports damaged devices as a driver and checks the resulting list. Besides the plain path with a
 * video, it covers a plate suggestion that arrives too late and a report whose answer is lost. In
 * each case the fault is set before the step that triggers the call, so the call cannot slip
 * through first.
 */
import { join } from 'node:path';
import { deviceRepairIdOf } from '../../devserver/features/repair/devices';
import { field, onePhoto } from '../support/formSteps';
import { expect, test } from '../support/test';
import { search } from './steps';

const VIDEO = join(__dirname, '../../devserver/pictures/road.mp4');

test('a driver reports his ETC unit with a video and reads the order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DeviceWarrantyList');
  await phone.tap('新增');
  await phone.tap('上报');
  // A list of expected texts must match the alerts one for one, so the damage time is the sole
  // choice still missing.
  await expect(phone.page.getByRole('alert').filter({ hasText: '请选择' })).toHaveText(['请选择损坏时间']);
  await phone.tap('硬件损坏时间');
  await phone.tap('确认');
  await phone.tap('添加');
  await phone.pick('从相册选择', VIDEO);
  await phone.fill('问题简单描述', '无法识别');
  // Picking the video uploads it at once. The report refers to the uploaded file, so the test
  // waits for the upload to start and then to settle before sending.
  await expect.poll(() => backend.sent('/api/fileSystem/upload/single')).toHaveLength(1);
  await phone.settle();
  await phone.tap('上报');
  // The date and hour are fixed by the expected pattern, while minutes and seconds may vary with
  // the time the test takes.
  await phone.expectSent('/api/deviceRepairApp/add', {
    repairDeviceType: 'ETC设备',
    carId: '沪DA1286',
    deviceDamageTime: expect.stringMatching(/^2026-06-15 10:\d\d:\d\d$/),
    photoVideoMessage: onePhoto,
    problemDescription: '无法识别',
  });

  await phone.expectRoute('DeviceWarrantyList');
  const details = phone.page.getByRole('button', { name: '查看详情' });
  await expect(details).toHaveCount(4);
  await phone.tap(details.first());
  // The newest report heads the list, and the fourth id shows that it is the one just added.
  await phone.expectText(deviceRepairIdOf(4), '无法识别');
});

test("a late answer with the driver's own plate leaves the one that he has chosen", async ({ signIn, backend }) => {
  // Held back before signing in, and released after another plate has been chosen. The answer then
  // has to yield to the driver's choice.
  const answer = backend.faults.hang('/api/deviceRepairApp/selectCarId');
  const phone = await signIn('driver');
  await phone.open('DeviceWarrantyCreate');
  await search(phone, '车牌号', '苏EJ2049');
  answer();
  await phone.settle();
  await expect(field(phone, 'carId')).toContainText('苏EJ2049');
});

test('a report whose answer is lost is found in the list, and stored once', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DeviceWarrantyList');
  await phone.tap('新增');
  await phone.tap('硬件损坏时间');
  await phone.tap('确认');
  await phone.tap('添加');
  await phone.pick('从相册选择', VIDEO);
  await phone.settle();
  backend.faults.lose('/api/deviceRepairApp/add');
  await phone.tap('上报');
  await phone.expectToast('操作成功');
  await phone.expectRoute('DeviceWarrantyList');
  // Four is also the count after one ordinary report above, so a second copy would show here as a
  // fifth row.
  await expect(phone.page.getByRole('button', { name: '查看详情' })).toHaveCount(4);
});
