/*
 * Tests reading a number plate from a photo, once with a result to confirm and once without. The
 * photo is uploaded first and then read, so a fault in either step can be tried alone. Both ways
 * end on the home screen.
 */
import { recognition } from '../../devserver/features/basicData/vehicles';
import { trailers } from '../../devserver/fleet/vehicles';
import { expect, test } from '../support/test';
import { recognisePlate } from './steps';

test('a plate is photographed, uploaded at the second try, read and confirmed', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('ImageRecognition', { saveKey: 'trailerIdOne' });
  await phone.tap('闪光灯');
  await phone.expectToast('开启闪光灯');
  await phone.back();
  // Going back this first time does not leave the screen.
  await phone.expectRoute('ImageRecognition');

  const recover = backend.faults.refuse('/api/fileSystem/upload/single', '文件服务繁忙');
  await recognisePlate(phone);
  await phone.expectToast('文件服务繁忙');
  await phone.screenshot('capture/recognition-photo');
  recover();
  // Repeats only the upload, with the photo that is still on display, now that the refusal has
  // ended.
  await phone.tap('上传');
  await phone.expectText(trailers[0].id, '请确认识别出的车挂号是否正确');
  await phone.screenshot('capture/recognition-result');
  await phone.tap('确定');
  await phone.expectRoute('Home');
});

test('a failed reading leads back to manual entry', async ({ signIn, backend }) => {
  // Makes the backend's reading find no plate, while the upload itself still succeeds.
  backend.use(recognition).plate = null;
  const phone = await signIn();
  await phone.open('ImageRecognition');
  await recognisePlate(phone);
  await expect(phone.alert).toBeVisible();
  await phone.expectText('未识别到车牌');
  await phone.answerAlert('识别失败多次，建议返回手动输入');
  await phone.expectRoute('Home');
});
