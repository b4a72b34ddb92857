/*
 * Follows an order for urea from the scanned dispenser to the closing remark, with the network
 * failing at chosen moments. The backend's fault switches decide whether an order is dropped,
 * loses its answer or is refused, and the tests then check what the driver is told and what was
 * sent.
 */
import { DISPENSER, dispenserCode } from '../../../devserver/features/costs/urea';
import { drivers } from '../../../devserver/fleet/people';
import { expect, test } from '../../support/test';

const ORDER = '/api/ureaScanAddRecord/selectPlaceOrder';

test('a busy dispenser refuses, a free one is released, and the record is listed', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // Opens the scanner afresh for each dispenser and takes the code away once the order form is
  // reached, so that it cannot be read again by a later scan.
  async function scan(deviceId: string) {
    await phone.open('ScanCode', { carId: '沪Z99999', type: 'AddUrea' });
    await phone.control('showQrCode', dispenserCode(deviceId));
    await phone.expectRoute('AddUrea');
    await phone.control('showNothing');
  }

  await scan(DISPENSER.busy);
  await phone.expectText('加注失败，失败原因：设备正在加注中');
  await expect(phone.page.getByRole('button', { name: '确定' })).toBeDisabled();
  await phone.back();
  await phone.expectRoute('Home');
  await phone.settle();

  await scan(DISPENSER.free);
  await phone.expectText('沪Z99999');
  // The first press ends without an answer. The second must therefore ask before it orders again,
  // since the app cannot know whether the first one arrived.
  const regainSignal = backend.faults.drop(ORDER);
  await phone.tap('确定');
  await phone.settle();
  regainSignal();
  await phone.tap('确定');
  await phone.answerAlert('上次提交的结果未知，可能已成功，仍然提交？');
  await phone.answerAlert('请开始加注');
  // The dropped attempt counts as sent too: one from the first press, one from the confirmed
  // second.
  expect(backend.sent(ORDER)).toHaveLength(2);
  await phone.expectSent(ORDER, {
    carId: '沪Z99999',
    driverName: drivers[0].driverName,
    deviceId: DISPENSER.free,
    cost: 300,
    firmName: 'hy',
    currentLat: expect.any(Number),
    currentLon: expect.any(Number),
  });
  await phone.expectRoute('NewMineTask');

  await phone.open('AddUreaList');
  await phone.tap(phone.page.getByRole('button', { name: '查看详情' }).filter({ visible: true }).first());
  await phone.expectRoute('AddUreaDetails');
  await phone.expectText('25元', '沪Z99999');
});

test('a dispenser that is busy with his own unanswered order reads as no failure', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const dispenser = { deviceId: DISPENSER.free, firmName: 'hy', carId: '沪Z99999' } as const;
  await phone.open('AddUrea', dispenser);
  // Unlike a dropped order, this one reaches the backend and only its answer is lost, so the
  // dispenser is busy because of the driver himself. The reopened form must say that the order may
  // have succeeded, not that it failed.
  backend.faults.lose(ORDER);
  await phone.tap('确定');
  await phone.settle();
  await phone.back();
  await phone.open('AddUrea', dispenser);
  await phone.expectText('上次提交的结果未知，可能已成功：设备正在加注中');
});

test('a closing remark leaves the result only once it is accepted', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('AddUreaResult', { firmName: 'bm' });
  await phone.fill('备注', '已加满');
  // The refused update must keep the screen and the typed remark, as the second press sends it
  // without filling it in again.
  const restore = backend.faults.answer('/api/ureaScanAddRecord/update', 0);
  await phone.tap('确定');
  await phone.expectToast('请求失败');
  restore();
  await phone.tap('确定');
  await phone.expectRoute('Home');
  await phone.expectSent('/api/ureaScanAddRecord/update', { ureaOrderNo: '', remark: '已加满', firmName: 'bm' });
});
