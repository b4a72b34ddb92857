/*
 * Tests the vehicle scan page with QR codes, chassis barcodes and the manual search. Whatever the
 * way in, a vehicle goes through the checks its parameters ask for and is then delivered through
 * the onResult callback as the page closes. The tests collect these deliveries in an array and
 * compare them with the requests the backend received. That array stays empty when a vehicle is
 * refused or the page is closed.
 */
import type { ScanPageParams, ScanPageResult } from '@/core/scanPage';
import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import type { Phone } from '../support/Phone';
import { showBarcode } from '../support/showBarcode';
import { expect, test } from '../support/test';
import { pickVehicle, scanVehicle } from './steps';

/**
 * The tests depend on the order of the fleet lists: the fourth tractor is the contracted one, the
 * third trailer has papers about to expire.
 */
const [tractor, , , contractedTractor] = tractors;
const [trailer, , expiringTrailer] = trailers;

/**
 * Returns the array at once, still empty; the callback fills it later, so read it only after the
 * page has closed. The parameters are spread last and can replace the default scan type.
 */
async function openScanPage(phone: Phone, params: ScanPageParams) {
  const results: ScanPageResult[] = [];
  await phone.open('ScanPage', {
    scanType: 'carId',
    onResult: (result: ScanPageResult) => results.push(result),
    ...params,
  });
  return results;
}

test('a tractor code is refused where a trailer is wanted, and the search delivers one', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn();
  const results = await openScanPage(phone, {
    carType: 'HANGING',
    flag: 2,
    preCarId: tractor.id,
    preTrailerId: trailer.id,
  });
  await phone.control('showQrCode', vehicleCode(tractor.id));
  await expect(phone.alert).toContainText('请扫车挂二维码');
  await phone.settle();
  // Exactly one request, although the code stayed in view behind the alert.
  expect(backend.sent('/api/carTrailerInventory/decodeCar')).toEqual([
    { carTrailerId: vehicleCode(tractor.id), carType: 'HANGING' },
  ]);
  await phone.control('showNothing');
  await phone.settle();
  await phone.answerAlert('请扫车挂二维码');

  // The hint pointing to manual entry appears only after a while without a result.
  await phone.jump(10_000);
  await phone.screenshot('capture/scan-hint');
  await phone.tap('点击前往手动输入');
  // A trailer is wanted, so only the earlier trailer is shown and the earlier tractor is left out.
  await phone.expectText(`车挂号：${trailer.id}`);
  await expect(phone.text(/车牌号：/)).toBeHidden();
  await phone.tap('确定');
  // The number shown from before does not count as a choice.
  await phone.answerAlert('请选择或输入车牌号');

  await phone.tap('输入实际车挂号');
  await phone.fill('搜索', 'l06');
  // The search text was typed in lower case and goes out in capitals.
  await phone.expectSent('/api/basicDataPub/trailer/selectTrailerId', { id: 'L06' });
  await phone.tap(expiringTrailer.id);
  await phone.expectText('行驶证将在12天后到期');
  await phone.screenshot('capture/scan-manual');
  await phone.tap('确定');
  await phone.expectRoute('Home');
  await phone.expectSent('/api/check/checkCarTrailerId', { carTrailerId: expiringTrailer.id });
  // The type tells how the vehicle was found, here by manual entry, and the flag comes back as it
  // was passed in.
  expect(results).toEqual([{ success: true, data: expiringTrailer.id, type: 'MODIFY_CRAFT', flag: 2 }]);
});

test('the annual check is asked about a QR code but not about a chassis barcode', async ({ signIn, backend }) => {
  const phone = await signIn();
  const byQrCode = await openScanPage(phone, { isAnnual: true });
  await scanVehicle(phone, tractor.id);
  expect(byQrCode).toEqual([{ success: true, data: tractor.id, type: 'MODIFY_QR_CODE' }]);

  const byBarcode = await openScanPage(phone, { isAnnual: true });
  await showBarcode(phone, trailer.vin);
  await phone.expectRoute('Home');
  // The barcode holds the chassis number, but what is delivered is the id of the trailer it
  // belongs to.
  expect(byBarcode).toEqual([{ success: true, data: trailer.id, type: 'MODIFY_BAR_CODE' }]);
  // Both scans had the same parameters, yet only the QR code led to this check. The ordinary check
  // below ran for both.
  expect(backend.sent('/api/check/checkCarTrailerIdV2')).toEqual([{ carTrailerId: tractor.id }]);
  expect(backend.sent('/api/check/checkCarTrailerId')).toHaveLength(2);
});

test('a refused vehicle is never delivered, and closing delivers nothing', async ({ signIn, backend }) => {
  const phone = await signIn();
  const results = await openScanPage(phone, { useRedavOzur: true, tireServiceCheck: true });
  await phone.control('showQrCode', 'https://example.com/?id=1');
  await expect(phone.alert).toBeVisible();
  await phone.control('showNothing');
  await phone.settle();
  await phone.expectToast('无法识别该二维码');
  await phone.answerAlert('识别失败');
  // A code that is no vehicle's stops before the certificates are looked up.
  expect(backend.sent('/api/basicDataPub/carTrailer/selectCertificateEffectiveDays')).toEqual([]);

  await pickVehicle(phone, contractedTractor.id);
  await phone.answerAlert('非vava服务车辆，请联系车队或其他供应商');
  await phone.tap('关闭');
  await phone.expectRoute('Home');
  expect(results).toEqual([]);
  // The contracted tractor is turned away before the ordinary check is asked.
  expect(backend.sent('/api/check/checkCarTrailerId')).toEqual([]);
});

test('in normal mode any code is handed over as read', async ({ signIn }) => {
  const phone = await signIn();
  // An explicit undefined overrides the default carId, which puts the page into its normal mode.
  const results = await openScanPage(phone, { scanType: undefined });
  await phone.control('showQrCode', 'hello');
  await phone.expectRoute('Home');
  expect(results[0]).toEqual({ success: true, data: 'hello', type: 'QR_CODE' });
});
