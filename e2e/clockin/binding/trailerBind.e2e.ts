/*
 * Checks how a scanned tractor or trailer is bound to an order, and the lists of due inventories
 * and bind records. A binding starts from a scan result given to TrailerBind, goes on through
 * photos and the scan of the other vehicle, and ends in one request that carries the changes as a
 * list. The tests set the backend's rules, such as a demanded photo or a due inventory, before the
 * step that meets them. Later tests make requests fail or hang, to see that the list stops asking
 * and that a late answer leaves another order alone.
 */
import { inventoryState } from '../../../devserver/features/inventory/state';
import { orderChanges } from '../../../devserver/features/orderChanges/endpoints';
import { carFeatures } from '../../../devserver/features/tasks/enums';
import { ORDER, orderById, taskState } from '../../../devserver/features/tasks/state';
import { scanVehicle } from '../../capture/steps';
import type { Phone } from '../../support/Phone';
import { expect, test } from '../../support/test';
import { openOrder } from '../openOrder';

const MODIFY = '/api/orderModify/modifyOrderInfo';

/**
 * Opens the order and then the binding page as if the vehicle in data had just been scanned for
 * the first leg, whose id is the order's with -1 added. The phone is returned so that a test can
 * sign in and start in one line.
 */
async function startBinding(phone: Phone, orderId: string, data: string) {
  await openOrder(phone, orderId);
  const scanResult = { success: true, data, type: 'MODIFY_CRAFT' };
  await phone.open('TrailerBind', { scanResult, orderSectionId: `${orderId}-1` });
  return phone;
}

async function takePhoto(phone: Phone) {
  await phone.pick('添加照片');
  // The view button appears once the photo is stored. Without this wait the next tap could come
  // while the upload still runs.
  await expect(phone.button('查看')).toBeVisible();
}

test('another tractor needs evidence, the trailer its plate photo; a low battery is shown for 7 s', async ({
  signIn,
  backend,
}) => {
  backend.use(orderChanges).trailerPhotoRequired = true;
  // Makes the scanned tractor due for inventory, which brings up the question that is put off
  // below with 稍后盘点.
  backend.use(inventoryState).makeDue('沪DB5072');
  const phone = await startBinding(await signIn('driver'), ORDER.internal, '沪DB5072');
  await phone.expectText('与订单车牌不一致！', '上海分拨中心→苏州分拨中心', '车牌号 沪DA1286');
  await phone.tap('下一步');
  await phone.expectText('*请拍照留证');
  await takePhoto(phone);
  await phone.screenshot('bind-mismatch');
  await phone.tap('下一步');
  await phone.tap('稍后盘点');

  await scanVehicle(phone, '沪L0642挂');
  await phone.expectRoute('TrailerScan');
  await phone.expectText('确保牌照干净、无脏污');
  // Tried without a photo first, as the demand has to stop the driver here.
  await phone.tap('下一步');
  await phone.answerAlert('请拍摄挂车牌照照片');
  await takePhoto(phone);
  await phone.tap('下一步');
  await phone.tap('绑定');
  await phone.expectToast('绑定成功');

  const leg = {
    orderId: ORDER.internal,
    orderSectionId: `${ORDER.internal}-1`,
    intervalLine: '上海分拨中心-苏州分拨中心',
  };
  const tractor = { modifyColumn: 'ORDER_CARD', changeBefore: '沪DA1286', changeAfter: '沪DB5072' };
  const trailer = { modifyColumn: 'ORDER_TRAILER', changeBefore: '沪K8216挂', changeAfter: '沪L0642挂' };
  // Both vehicles go out in a single request, each with its plate before and after. The tractor's
  // picture is named voucherPhoto and the trailer's trailerIdPhoto.
  await phone.expectSent(MODIFY, [
    { ...leg, ...tractor, getType: 'MODIFY_CRAFT', voucherPhoto: expect.any(String) },
    { ...leg, ...trailer, getType: 'MODIFY_QR_CODE', trailerIdPhoto: expect.any(String) },
  ]);
  await phone.expectText(/缺电状态/);
  await phone.screenshot('bind-battery');
  // The battery notice holds the page for seven seconds, and the jump spares the test that wait.
  await phone.jump(7000);
  await phone.expectRoute('TaskDetail');
});

test('a first trailer is photographed when demanded, and left out behind a 9.6 m truck', async ({
  signIn,
  backend,
}) => {
  backend.use(orderChanges).trailerPhotoRequired = true;
  // Here the trailer comes first and the truck is scanned after it, so the clash shows only once
  // both are known.
  const phone = await startBinding(await signIn('driver'), ORDER.rigid, '沪K3579挂');
  await phone.tap('下一步');
  await phone.expectText('确保牌照干净、无脏污');
  await takePhoto(phone);
  await phone.tap('下一步');
  await phone.expectRoute('TrailerBind');
  await phone.settle();
  await phone.tap('下一步');
  await scanVehicle(phone, '苏EJ2049');
  const question = '“苏EJ2049”为9.6米车型，将无法与“沪K3579挂”绑定，确认启用？';
  await phone.answerAlert(question);

  const mend = backend.faults.refuse(MODIFY, '车辆已被占用');
  await phone.tap('绑定');
  // The question returns with each attempt, also after the refusal, and has to be answered before
  // the request goes out.
  await phone.answerAlert(question);
  await phone.expectToast('车辆已被占用');
  mend();
  await phone.tap('绑定');
  await phone.answerAlert(question);
  await phone.expectRoute('TaskDetail');
  // The list must have exactly one entry: the truck is changed, and the trailer it cannot pull is
  // not sent.
  expect(backend.sent(MODIFY).at(-1)).toMatchObject([{ modifyColumn: 'ORDER_CARD' }]);
});

test('a trailer scanned for a run without one leads to the tractor scan', async ({ signIn, backend }) => {
  // Changed before the order is opened, so that the app reads a run that has no trailer.
  orderById(backend.use(taskState).orders, ORDER.emptyRun).carFeature = carFeatures.SINGLE_CAR;
  const phone = await startBinding(await signIn('driver'), ORDER.emptyRun, '沪K8216挂');
  await phone.tap('绑定');
  await scanVehicle(phone, '沪DA1286');
  await phone.expectText('车牌号 沪DA1286');
  await phone.tap('绑定');
  await phone.expectToast('绑定成功');
  // The outer list holds the requests and the inner one the changes: one request with the tractor
  // alone, without the scanned trailer.
  expect(backend.sent(MODIFY)).toMatchObject([[{ changeAfter: '沪DA1286' }]]);
});

test('an inventory can be taken in the middle of a binding', async ({ signIn, backend }) => {
  backend.use(inventoryState).makeDue('沪DA1286');
  const phone = await startBinding(await signIn('driver'), ORDER.internal, '沪DA1286');
  await phone.tap('下一步');
  await phone.tap('立即盘点');
  await phone.expectRoute('CheckCarTrailerInventory');
  await phone.settle();
  // Leaving the inventory must lead back to the binding that was interrupted, not to the start of
  // the task.
  await phone.back();
  await phone.expectRoute('TrailerBind');
});

test('only the vehicles that lack their inventory are listed', async ({ signIn, backend }) => {
  backend.use(inventoryState).makeDue('沪K3579挂');
  const phone = await signIn('driver');
  await phone.open('OrderCheckCarTrailer', { costInfo: { carId: '沪DA1286' } });
  await phone.expectText('暂无数据...');
  // The empty trailerNo must drop out: the ids are joined as two plates with one comma, without a
  // gap between them.
  await phone.open('OrderCheckCarTrailer', {
    costInfo: { carId: '沪DA1286', trailerNo: '', trailerNoSecond: '沪K3579挂' },
  });
  await expect(phone.page.getByRole('button', { name: /^车[牌挂]号：/ })).toHaveText(['车挂号：沪K3579挂']);
  await phone.expectSent('/api/carTrailerInventory/checkCarTrailer', { carTrailerIdList: '沪DA1286,沪K3579挂' });
  await phone.tap('车挂号：沪K3579挂');
  await phone.expectRoute('CheckCarTrailerInventory');
});

test('the bind records load page by page', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Trailer');
  // A scroll may come before the next page is laid out, so scrolling and looking for the end are
  // repeated together.
  await expect(async () => {
    await phone.text('绑定挂号: 沪K8216挂').scrollIntoViewIfNeeded();
    await expect(phone.text('没有更多数据了')).toBeVisible({ timeout: 300 });
  }).toPass();
  // Each of the two pages must be asked for once, in order.
  expect(backend.sent('/api/appBindTrailer/selectPage')).toEqual(['1', '2'].map((page) => ({ page, pageSize: '10' })));
});

for (const page of ['1', '2']) {
  test(`the bind records do not keep asking for a page ${page} that fails`, async ({ signIn, backend }) => {
    const RECORDS = '/api/appBindTrailer/selectPage';
    // The pause lasts long enough for the list to be laid out as it looks while loading.
    const phone = await signIn('driver', { requestPause: true });
    if (page === '1') backend.faults.drop(RECORDS);
    await phone.open('Trailer');
    // The fault for page 2 waits until records are visible, as set earlier it would have hit page
    // 1.
    if (page === '2') {
      await phone.expectText(/^绑定挂号/);
      backend.faults.drop(RECORDS);
    }
    await expect(async () => {
      // The wheel acts where the pointer is, so the mouse is moved over the list first. The scroll
      // is repeated until page 2 has been asked for.
      if (page === '2') await phone.page.mouse.move(180, 400).then(() => phone.page.mouse.wheel(0, 5000));
      expect(backend.sent(RECORDS).at(-1)).toMatchObject({ page });
    }).toPass({ intervals: [50] });

    const asked = backend.sent(RECORDS).length;
    // Watches the list for 40 turns of 100 ms, four seconds in all. A list that asked again after
    // each failure would send far more than the one extra request allowed.
    for (let turn = 0; turn < 40; turn += 1) await phone.wait(100);
    // The first failure brings in the footer's empty line, and the longer list may signal its end once more.
    expect(backend.sent(RECORDS).length - asked).toBeLessThanOrEqual(1);
  });
}

test('a bind that is answered late leaves the order opened since in place', async ({ signIn, backend }) => {
  const phone = await startBinding(await signIn('driver'), ORDER.internal, '沪DA1286');
  await phone.tap('下一步');
  await scanVehicle(phone, '沪K8216挂');
  const answer = backend.faults.hang(MODIFY);
  await phone.tap('绑定');
  // Going back before the request is out would leave no answer to come late.
  await phone.expectSent(MODIFY, expect.any(Array));
  await phone.back();
  await phone.back();
  await openOrder(phone, ORDER.branch);
  await phone.tap('载重录入');
  await phone.settle();

  // Counted once the other order's page has settled, so a reading added after the late answer
  // would be caused by that answer.
  const loads = backend.sent('/api/App/selectOrderOne').length;
  answer();
  await phone.expectToast('绑定成功');
  await phone.settle();
  expect(backend.sent('/api/App/selectOrderOne')).toHaveLength(loads);
  await phone.tap('确定');
  // The open form must still save for the order it was opened with, and not for the one just
  // bound.
  await phone.expectSent('/api/App/updateOrderLoadAnnex', expect.objectContaining({ orderId: ORDER.branch }));
});
