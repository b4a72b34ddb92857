/*
 * Runs the vehicle check from its form to the posts that carry it, one for each section: assets,
 * safety if the server asks for it, and the remaining items. Sections go out in order, and a
 * failure stops the ones after it, so the tests break off single posts and look at what the retry
 * sends. The check is tied to an order, whose truck, trailer and departure are changed or read
 * directly in the dev server's state. Some tests begin at the order's transport button, which asks
 * for a check and starts the transport once that is on record.
 */
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { vehicleCheckState } from '../../devserver/features/vehicleCheck/state';
import { centres } from '../../devserver/fleet/sites';
import { legAt } from '../clockin/legAt';
import { openOrder } from '../clockin/openOrder';
import { expect, test } from '../support/test';
import { answer, fillCarCheck, question, takePhotos, tick } from './passCarCheck';

const INSERT = '/api/carCheck/insertOne';
const orderId = ORDER.internal;

test('a dispatch check with one problem goes out in three posts', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver'), orderId);
  const orderSectionId = `${orderId}-1`;
  await phone.open('CarCheck', { checkType: 'DISPATCH_CAR_CHECK', orderId, orderSectionId, title: '出车检查' });
  await phone.expectText(/异常处照片数张；（7）驾驶仓/, 'W-3、异常区分（可多选）');
  // With nothing filled in, the missing photos are reported first.
  await phone.tap('提交');
  await phone.expectToast('请绕车检查并至少拍摄7张照片 ↑↑');

  await fillCarCheck(phone);
  await answer(phone, 'assetsCheckSpareTire', '1');
  await answer(phone, 'item0', '有问题');
  await tick(phone, '车头异常');
  // The toast says that 无异常 excludes any other choice. The posts below still expect an exception
  // for the head and none for the trailer, so the new tick is the one that holds.
  await phone.expectToast('【无异常】不可以与其他异常同时选择！');
  await phone.tap('提交');
  // One spare tire requires one photo, and an item with a problem requires a photo or a remark.
  // The remark alone satisfies the second demand further down.
  await phone.expectText('请拍摄一张备胎照片', '照片/备注：二者至少必填一个！');
  await phone.screenshot('carCheck-errors');
  expect(backend.sent(INSERT)).toEqual([]);

  await takePhotos(phone, 'assetsCheckSpareTire', 1);
  await question(phone, 'item0').getByRole('textbox').fill('左前灯不亮');
  await phone.tap('提交');
  await phone.expectToast('提交成功!');
  await phone.expectRoute('TaskDetail');

  // Builds an array of the given length, so `photos(7)` matches seven strings and neither six nor
  // eight.
  const photos = (count: number) => Array(count).fill(expect.any(String));
  // The fields that the sections have in common. `okCheck` is negative because one item was
  // answered with a problem.
  const head = {
    ...{ checkerCode: expect.any(String), checkerName: expect.any(String), carId: '沪DA1286', trailerId: '沪K8216挂' },
    ...{ businessType: 'IN_BUSINESS', orderId, orderSectionId, checkType: 'DISPATCH_CAR_CHECK' },
    ...{ okCheck: 'WHETHER_NO', headExceptionCheck: 'WHETHER_YES', trailerExceptionCheck: 'WHETHER_NO' },
    ...{ city: '上海市', lat: centres.shanghai.latitude, lon: centres.shanghai.longitude },
  };
  // The list also fixes the number and order of the posts. The empty object accepts any third
  // post, whose content is compared in detail below.
  expect(backend.sent(INSERT)).toMatchObject([
    {
      ...head,
      checkPeriod: 'ASSET_CHECK',
      assetCheckDetail: [{ photos: photos(7) }, { photos: photos(1), remark: '1' }],
    },
    { ...head, checkPeriod: 'SAFE_CHECK', safeCheckDetail: [{ photos: photos(7) }] },
    {},
  ]);
  const checkContent = '灯光、喇叭、雨刮是否正常？';
  // Just the item with a problem is listed, with its remark and an empty string for photos; the
  // weekly and monthly details are null.
  await phone.expectSent(INSERT, {
    ...head,
    checkPeriod: 'OTHER_CHECK',
    checkItem: backend.use(vehicleCheckState).driverItems,
    question: [checkContent],
    dayCheckDetail: [{ photos: '', remark: '左前灯不亮', checkContent, handlePhoto: [], handleRemark: '' }],
    weekCheckDetail: null,
    monthCheckDetail: null,
  });
});

test('a refused section stops the rest, and the retry sends every section again', async ({ signIn, backend }) => {
  // Without the safety section a check consists of two posts, ASSET_CHECK and OTHER_CHECK.
  backend.use(vehicleCheckState).asksSafety = false;
  const phone = await openOrder(await signIn('driver'), orderId);
  await phone.open('CarCheck', { checkType: 'IN_TRANSIT_CHECK', orderId, orderSectionId: null });
  await fillCarCheck(phone);
  // The items are requested under the type of the dispatch check, although the check itself is
  // posted as IN_TRANSIT_CHECK.
  await phone.expectSent('/api/carCheckConfig/getCarCheckItems', {
    carId: '沪DA1286',
    checkType: 'DISPATCH_CAR_CHECK',
    orderId,
  });

  const mend = backend.faults.refuse(INSERT);
  await phone.tap('提交');
  await phone.expectToast('部分检查信息提交失败，请重试');
  mend();
  await phone.tap('提交');
  await phone.expectToast('提交成功!');
  // The refused first section kept OTHER_CHECK from being sent. The retry starts from the front,
  // which makes ASSET_CHECK appear twice and OTHER_CHECK once.
  expect(backend.sent(INSERT)).toMatchObject(
    ['ASSET_CHECK', 'ASSET_CHECK', 'OTHER_CHECK'].map((checkPeriod) => ({
      checkPeriod,
      checkType: 'IN_TRANSIT_CHECK',
    })),
  );
});

test('a lost section is sent alone, and a check that is on record leads back though its answer is lost', async ({
  signIn,
  backend,
}) => {
  const check = backend.use(vehicleCheckState);
  check.asksSafety = false;
  const phone = await openOrder(await signIn('driver'), orderId);
  legAt(backend, orderId, 'dispatchCheck');
  await phone.open('CarCheck', { checkType: 'DISPATCH_CAR_CHECK', orderId, orderSectionId: `${orderId}-1` });
  await fillCarCheck(phone);
  // Only with its last section can it have been counted, and be asked about.
  for (const lost of ['ASSET_CHECK', 'OTHER_CHECK']) {
    // The sections share one address, so the period in the body decides which post is cut off and
    // which passes on.
    await phone.page.route(`**${INSERT}`, (route) =>
      route.request().postDataJSON().checkPeriod === lost ? route.abort() : route.fallback(),
    );
    await phone.tap('提交');
    await phone.expectToast('部分检查信息提交失败，请重试');
    await phone.settle();
    // Removed before the next round, or the section lost first would be cut off again as soon as
    // the second one is to be lost.
    await phone.page.unroute(`**${INSERT}`);
  }
  await phone.tap('提交');
  // Two rounds have failed. Since the last one lost the closing section, the check might be
  // complete on the server, and the driver is asked before it is sent again.
  await phone.answerAlert('上次提交的结果未知，可能已成功，仍然提交？');
  await phone.expectToast('提交成功!');
  await phone.expectRoute('TaskDetail');
  // Despite three attempts each section is on record once.
  expect(check.records.map(({ checkPeriod }) => checkPeriod)).toEqual(['ASSET_CHECK', 'OTHER_CHECK']);
});

test('the transport starts only once the last section of its check is accepted', async ({ signIn, backend }) => {
  backend.use(vehicleCheckState).asksSafety = false;
  // The dev server's own order object, so the departure time it sets later can be read here.
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: order.id });
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await fillCarCheck(phone);

  // The last section gets a regular HTTP answer with code 0 in its body. The request went through,
  // yet this must not be taken for acceptance.
  await phone.page.route(`**${INSERT}`, (route) =>
    route.request().postDataJSON().checkPeriod === 'OTHER_CHECK'
      ? route.fulfill({ json: { code: 0 } })
      : route.fallback(),
  );
  await phone.tap('提交');
  await phone.expectToast('部分检查信息提交失败，请重试');
  await phone.settle();
  // The asset section has been accepted by now, but the transport may not start on part of a
  // check.
  expect(order.actualLeaveTime).toBeNull();

  await phone.page.unroute(`**${INSERT}`);
  await phone.tap('提交');
  await expect.poll(() => order.actualLeaveTime).not.toBeNull();
});

test('a check that has arrived unseen is looked for before another one is asked for', async ({ signIn, backend }) => {
  const check = backend.use(vehicleCheckState);
  check.asksSafety = false;
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: order.id });
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await fillCarCheck(phone);
  await phone.page.route(`**${INSERT}`, async (route) => {
    if (route.request().postDataJSON().checkPeriod !== 'OTHER_CHECK') return route.fallback();
    // The server receives and stores the section, then the phone's request is aborted. For the
    // driver this looks like a failure, though the check is complete.
    await route.fetch();
    await route.abort();
  });
  // The lookup of existing checks is dropped too, otherwise the app could discover at once that
  // the check had arrived.
  const readAgain = backend.faults.drop('/api/carCheck/selectByOrderAndCheckType');
  await phone.tap('提交');
  await phone.expectToast('部分检查信息提交失败，请重试');
  await phone.settle();
  readAgain();

  await phone.back();
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  // The app still does not know whether a check exists, so this tap reloads and asks for patience.
  // The next one finds the check and starts the transport.
  await phone.expectToast('数据加载失败，正在重新加载，请稍后再试');
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await phone.expectToast('已开始运输');
  // The two sections posted before; the driver did not have to make a second check.
  expect(check.records).toHaveLength(2);
});

test('a check sends nothing until its items and its safety section are answered', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver'), orderId);
  // Two different losses at once, of the item list and of the question whether a safety section is
  // due. Either could hide questions that belong to the check.
  const mendItems = backend.faults.drop('/api/carCheckConfig/getCarCheckItems');
  const mendSafety = backend.faults.fail('/api/carCheck/shouldCheckSafe');
  await phone.open('CarCheck', { checkType: 'DISPATCH_CAR_CHECK', orderId });
  await phone.expectText('数据加载失败，请检查网络');
  await phone.screenshot('carCheck-lost');
  await answer(phone, 'assetsCheckTire', '正常');
  await answer(phone, 'assetsCheckSpareTire', '0');
  await tick(phone, '无异常');
  await phone.tap('提交');
  await phone.expectToast('数据加载失败，正在重新加载，请稍后再试');
  await phone.settle();
  // What can be seen is answered, but while the items and the safety section are unknown, nothing
  // may go out.
  expect(backend.sent(INSERT)).toEqual([]);

  mendSafety();
  mendItems();
  // A refusal is an answer, unlike the dropped connection before it: the check can then be
  // submitted without items, once the safety section is filled in.
  backend.faults.refuse('/api/carCheckConfig/getCarCheckItems');
  await phone.tap('重新加载');
  await phone.tap('提交');
  await phone.expectToast('请绕车检查并至少拍摄7张照片 ↑↑');
  await takePhotos(phone, 'safeCheckPhoto', 7);
  for (const name of ['safeCheckHealth', 'safeCheckCar']) await answer(phone, name, '没有问题');
  await answer(phone, 'safeCheckSupply', '没有缺失');
  await phone.tap('提交');
  await phone.expectToast('提交成功!');
});

test('a check names the trailer bound at the dock, though the order was loaded without it', async ({
  signIn,
  backend,
}) => {
  const order = orderById(backend.use(taskState).orders, orderId);
  // The order itself names no trailer; the number stands only in its dock binding, which a
  // separate call has to read.
  Object.assign(order, { trailerNo: null, dockBindings: [{ trailerNoFirst: '沪L0642挂' }] });
  const phone = await signIn('driver');
  const mend = backend.faults.drop('/api/orderCarTrailer/selectByOrderId');
  await openOrder(phone, orderId);
  await phone.open('CarCheck', { checkType: 'DISPATCH_CAR_CHECK', orderId, orderSectionId: `${orderId}-1` });
  await fillCarCheck(phone);
  await phone.tap('提交');
  // The submission meets the missing trailer and raises the alert. The call works again before the
  // reload is tapped there, and the second tap on submit carries the bound trailer.
  mend();
  await phone.answerAlert('车挂信息加载失败', '重新加载');
  await phone.tap('提交');
  await phone.expectSent(INSERT, expect.objectContaining({ trailerId: '沪L0642挂' }));
});

test('a check is of the truck that dispatch has given the order while the app was away, with all entries', async ({
  signIn,
  backend,
}) => {
  const order = orderById(backend.use(taskState).orders, orderId);
  const phone = await openOrder(await signIn('driver'), orderId);
  await phone.open('CarCheck', { checkType: 'IN_TRANSIT_CHECK', orderId });
  await fillCarCheck(phone);
  // Changes the truck while the app is in the background, so the app can notice it no sooner than
  // on its return.
  async function returnTo(carId: string) {
    await phone.control('background');
    order.carId = carId;
    await phone.control('foreground');
  }
  await returnTo('沪DB0001');
  await phone.settle();
  // The order is read again on the second return, and this answer is held while the driver already
  // taps submit. The check has to wait for it: sent at once, it would name 沪DB0001 and not
  // 沪DB0002.
  const answerOrder = backend.faults.hang('/api/App/selectOrderOne');
  await returnTo('沪DB0002');
  await phone.tap('提交');
  answerOrder();
  await phone.expectToast('提交成功!');
  await phone.expectSent(INSERT, expect.objectContaining({ carId: '沪DB0002' }));
});
