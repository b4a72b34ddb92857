/*
 * Takes a transfer registration through its life: a first half saved, continued later, completed
 * and submitted. The form has a trailer number and photos for the time before the move and the
 * same for the time after, and both numbers must agree before it can be sent. Numbers are entered
 * by search, by plate recognition or by scanning, and the way used is sent along. The last two
 * tests cover corrections by hand and the clearing of a form, with and without a saved record.
 */
import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import { recognisePlate } from '../capture/steps';
import { field } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { control, photograph, searchNumber } from './steps';

const API = '/api/moveTrailerRecord';
const carId = tractors[0].id;
const [{ id: trailerId }, { id: otherTrailerId }] = trailers;
/**
 * Matches three non-empty parts parted by two commas: "a,b,c" fits, while "a,b" and "a,b," do not.
 */
const THREE_IDS = expect.stringMatching(/^[^,]+,[^,]+,[^,]+$/);

/**
 * Goes through the camera screen and back to the form. The tests rely on the plate read there
 * being the first trailer's, whichever field asked for it.
 */
async function recognise(phone: Phone, name: string) {
  await phone.tap(control(phone, name, '识别车牌'));
  await phone.expectRoute('ImageRecognition');
  await recognisePlate(phone);
  await phone.tap('确定');
  await phone.expectRoute('TransferRegistration');
}

test('a registration is saved, continued and submitted', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn();
  await phone.open('TransferRegistration');
  await phone.tap('提交');
  // All the missing entries are named together after a single press.
  await phone.expectText('请选择车牌号', '请拍照上传挪挂前图片', '请拍照上传挪挂后图片');

  await searchNumber(phone, '车牌号', carId);
  await recognise(phone, 'trailerIdOne');
  // Two photos are one short of the minimum, so the save below is refused; the single photo added
  // afterwards makes 3.
  await photograph(phone, 'beforeImage', 2);
  await phone.tap('暂存');
  await phone.expectText('至少上传三张图片');
  await photograph(phone, 'beforeImage', 1);
  await phone.tap('暂存');
  await phone.expectRoute('Home');
  // Shared by the two requests below: the submit has to repeat the first half exactly as it was
  // saved, down to its time and place.
  const before = {
    carId,
    trailerIdOne: trailerId,
    beforeImage: THREE_IDS,
    beforeIdentifyMode: 'OCR',
    beforeDate: expect.stringMatching(/^2026-06-15 /),
    beforePlace: expect.stringContaining('青浦'),
  };
  await phone.expectSent(`${API}/save`, { ...before, trailerIdTwo: '', afterImage: '' });

  await phone.open('TransferRegistration');
  // The reopened form has fetched the saved half, including its 3 photos.
  await expect(control(phone, 'beforeImage', '查看')).toHaveCount(3);
  await searchNumber(phone, '车挂号2', otherTrailerId);
  await photograph(phone, 'afterImage', 3);
  await phone.tap('提交');
  await phone.expectToast('挪挂前后车挂号不一致！');
  // The differing numbers are caught on the phone, so no submit has reached the backend.
  expect(backend.sent(`${API}/submit`)).toEqual([]);

  await phone.tap(control(phone, 'trailerIdTwo', '扫码'));
  // Scanning the first trailer's code makes both numbers agree. It also locks the field and turns
  // the mode that is sent into QR_CODE.
  await phone.control('showQrCode', vehicleCode(trailerId));
  await phone.tap('确定');
  await expect(control(phone, 'trailerIdTwo', '车挂号2')).toBeDisabled();
  await phone.screenshot('trailers/registration-filled');
  await phone.tap('提交');
  await phone.expectToast('提交成功');
  await phone.expectSent(`${API}/submit`, {
    ...before,
    moveTrailerRecordId: 4,
    trailerIdTwo: trailerId,
    afterImage: THREE_IDS,
    afterIdentifyMode: 'QR_CODE',
    afterDate: expect.any(String),
    afterPlace: expect.any(String),
  });

  await phone.open('TransferRegistration');
  await phone.settle();
  // Once submitted, the registration is no longer continued, so the form starts empty.
  await expect(field(phone, 'carId')).not.toContainText(carId);
  await phone.tap('挪挂记录');
  await expect(phone.page.getByTestId('transfer-record').first()).toContainText(`${carId}${trailerId}已提交`);
});

test('a corrected number stays when the other side is read, and "清除" empties the form', async ({ signIn }) => {
  const phone = await signIn();
  await phone.open('TransferRegistration');
  await recognise(phone, 'trailerIdOne');
  await searchNumber(phone, '车挂号1', otherTrailerId);
  await recognise(phone, 'trailerIdTwo');
  await expect(field(phone, 'trailerIdTwo')).toContainText(trailerId);
  // Both readings give the first trailer, so the corrected field would show it again if the second
  // reading wrote to more than its own side.
  await expect(field(phone, 'trailerIdOne')).toContainText(otherTrailerId);

  await photograph(phone, 'beforeImage', 1);
  await phone.tap('清除');
  await expect(field(phone, 'trailerIdOne')).not.toContainText(otherTrailerId);
  await expect(control(phone, 'beforeImage', '查看')).toHaveCount(0);
});

test('a refused clear keeps the saved registration on screen', async ({ signIn, backend }) => {
  // The record is made up for this one answer, so the backend itself has no number 9 and refuses
  // the first clear.
  backend.faults.answer(`${API}/load`, { moveTrailerRecordId: 9, carId, trailerId, trailerIdTwo: trailerId });
  const phone = await signIn();
  await phone.open('TransferRegistration');
  await phone.tap('清除');
  await phone.expectToast('暂存记录不存在');
  await expect(field(phone, 'trailerIdTwo')).toContainText(trailerId);

  // From here the clear is answered as accepted, so the same press now succeeds and leads Home.
  backend.faults.answer(`${API}/clear`, null);
  await phone.tap('清除');
  await phone.expectToast('清除成功');
  // The id was loaded as the number 9 but goes out as the text "9".
  await phone.expectSent(`${API}/clear`, { moveTrailerRecordId: '9' });
  await phone.expectRoute('Home');
});
