/*
 * Reports a damaged tyre in two journeys, on the road and for a booked visit to a site, and checks
 * the body that reaches the insert call. Both fill the same form through shared helpers, so
 * `common` holds the fields that do not depend on the journey.
 */
import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { centres } from '../../devserver/fleet/sites';
import { scanVehicle } from '../capture/steps';
import { addPhoto, field, onePhoto } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { search, tapRadio } from './steps';

const INSERT = '/api/tyreReport/insert';
const { latitude, longitude } = centres.shanghai;
const address = expect.stringContaining('青浦区');
/**
 * The keys serve twice: `describeFault` uses them as the ids of the form fields that get a photo,
 * and `common` as the names expected in the body.
 */
const photos = { carPhoto: onePhoto, tyrePhoto: onePhoto, brokenAttachInfo: onePhoto };
const common = { latitude, longitude, reportCity: address, lineName: '', ...photos };

const openScanner = (phone: Phone, id: string) => phone.tap(field(phone, id).getByLabel('扫码'));

async function describeFault(phone: Phone, fault: string) {
  await tapRadio(phone, fault);
  for (const id of Object.keys(photos)) await addPhoto(phone, id);
}

test('a trailer is reported on the road, with its tractor', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('TireService');
  await openScanner(phone, 'brokenCarId');
  await phone.control('showQrCode', vehicleCode('皖KM6638'));
  await expect(phone.alert).toBeVisible();
  // The code is taken away before the alert is closed, so a scanner that goes on reading finds
  // nothing.
  await phone.control('showNothing');
  await phone.settle();
  await phone.answerAlert('非vava服务车辆，请联系车队或其他供应商');
  await scanVehicle(phone, '沪K8216挂');
  await describeFault(phone, '轮胎爆胎');
  // Sent too early on purpose: a trailer needs its tractor, so the form must ask for the second
  // plate.
  await phone.tap('确认上报');
  await expect(field(phone, 'relationCarId').getByRole('alert')).toHaveText('扫描关联车牌号');

  await openScanner(phone, 'relationCarId');
  await scanVehicle(phone, '沪DA1286');
  await phone.tap('确认上报');
  await phone.expectToast('提交成功！');
  await phone.expectSent(INSERT, {
    ...common,
    serviceType: 'ON_ROAD_SERVICE',
    serviceSite: address,
    brokenCarId: '沪K8216挂',
    relationCarId: '沪DA1286',
    tyreBrokenAppear: '轮胎爆胎',
  });
  await phone.expectRoute('Home');
});

test('a visit to a site is booked, but not without the service types', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // Empty answers go on until `recover` is called, so the first attempt to send has no service
  // types.
  const recover = backend.faults.empty('/api/basicDataPub/selectEnumsByCode');
  await phone.open('TireService');
  await expect(phone.field('输入服务地点')).toHaveValue(/青浦区/);
  await phone.tap('场站服务');
  await search(phone, '预约服务位置：', '上海分拨中心');
  await phone.expectSent('/api/tyreReport/selectDistance', { name: '', latitude, longitude, num: 20 });
  await openScanner(phone, 'brokenCarId');
  await scanVehicle(phone, '沪DA1286');
  await describeFault(phone, '偏磨');
  await phone.tap('预约服务时间：');
  await phone.tap('确认');
  await phone.tap('确认上报');
  await phone.expectToast('服务类型加载失败，请稍后重试');
  expect(backend.sent(INSERT)).toEqual([]);

  recover();
  // The report is found among his own, although its answer is lost.
  backend.faults.lose(INSERT);
  // The same form is sent again without filling anything in, which shows that the failed attempt
  // kept its contents.
  await phone.tap('确认上报');
  await phone.expectToast('提交成功！');
  await phone.expectRoute('Home');
  // Only the hour of the booked time is fixed, since every `tap` moves the clock by two seconds.
  await phone.expectSent(INSERT, {
    ...common,
    serviceType: 'ARRIVE_SITE_SERVICE',
    serviceSite: `上海分拨中心-${centres.shanghai.address}`,
    brokenCarId: '沪DA1286',
    relationCarId: null,
    tyreBrokenAppear: '偏磨',
    expectServiceTime: expect.stringMatching(/^2026-06-15 10:\d\d:\d\d$/),
  });
});
