/*
 * Checks that a form is held back while a picture or file in it is still uploading or has failed,
 * and goes out once that is settled. The tests make an upload endpoint of the backend hang or
 * drop, take the user's steps on the phone, and compare the toasts with the requests that the
 * backend has recorded. The calls that set a fault return the function that ends it, so a fault is
 * set before the pick and ended before the sending that is to succeed. One table of places feeds a
 * shared test, and the tests after it follow flows of their own.
 */
import { ORDER } from '../../devserver/features/tasks/state';
import { todoState } from '../../devserver/features/workbench/todoState';
import { trailers } from '../../devserver/fleet/vehicles';
import { openOrder } from '../clockin/openOrder';
import { answer, fillCarCheck, question } from '../inspections/passCarCheck';
import { drawSignature } from '../support/drawSignature';
import { addPhoto } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { holdPicked, recognisePlate, sign } from './steps';

/**
 * Which of the two endpoints gets the upload depends on the place, so the shared test hangs both
 * and counts their requests together.
 */
const PLAIN = '/api/fileSystem/upload/single';
const WATERMARKED = '/api/fileSystem/upload/fileText/single';

async function takePhoto(phone: Phone, tile = '添加照片') {
  await phone.tap(tile);
  await phone.pick('拍照');
}

/** Takes the second page of the rejected licence anew. */
async function replaceLicence(phone: Phone) {
  await phone.open('Task');
  await phone.tap('去更新证件');
  await phone.expectText('2032-06-15');
  // The tile's middle is taken by its buttons.
  await phone.button('更换照片').click({ position: { x: 35, y: 6 } });
  await phone.pick('拍照');
}

/**
 * One form with an upload in it. The shared test needs no more than how to get there and what to
 * tap.
 */
interface Place {
  as?: 'leader' | 'service';
  /** Opens the form and starts an upload in it. */
  begin(phone: Phone): Promise<void>;
  /**
   * Tapped one after the other, so a refusal must also leave the form open for the next button.
   * Each has to refuse twice: while the upload runs, and after it was stopped.
   */
  buttons: string[];
  /**
   * Goes into the expected toasts, as in 文件上传中，请稍后再试. Left out, they speak of 照片.
   */
  noun?: string;
}

/**
 * The keys become test titles and screenshot names. Each begin must leave one single upload
 * behind, since the shared test waits for a total of one request.
 */
const PLACES: Record<string, Place> = {
  "a rejected licence's replacement": {
    begin: replaceLicence,
    buttons: ['确认上传'],
  },
  "a questionnaire's rectification drawer": {
    as: 'leader',
    async begin(phone) {
      await phone.open('CarForm', { carTrailerId: '沪DA1286' });
      await phone.tap('磨损或鼓包');
      await phone.tap('灭火器失效');
      await phone.tap('现场整改');
      // The photo belongs to the drawer and not to the questionnaire beneath, so it is the
      // drawer's 确定 that has to wait.
      await takePhoto(phone);
    },
    buttons: ['确定'],
  },
  "a batch repair's item card": {
    as: 'service',
    async begin(phone) {
      await phone.open('EditBatchMaintenance', { carId: '沪DA1286', batchRepairName: '夏季空调检修' });
      await phone.tap('更换空调滤芯');
      await phone.pick('添加照片');
    },
    buttons: ['确认', '保存'],
  },
  "a mismatched vehicle's evidence": {
    async begin(phone) {
      await openOrder(phone, ORDER.internal);
      // The scanned plate is not the order's 沪DA1286, and this mismatch is what makes the page ask
      // for a photo as evidence.
      const scanResult = { success: true, data: '沪DB5072', type: 'MODIFY_CRAFT' };
      await phone.open('TrailerBind', { scanResult, orderSectionId: `${ORDER.internal}-1` });
      await phone.pick('添加照片');
    },
    buttons: ['下一步'],
  },
  "a fraud report's attachment": {
    async begin(phone) {
      await phone.open('FillFraudReport');
      await phone.pick('选择文件');
    },
    buttons: ['提交'],
    noun: '文件',
  },
  "an inspector's signature": {
    as: 'leader',
    async begin(phone) {
      await phone.open('SubmitInspection', { tempIdList: [1] });
      // The order matters: the inspector is chosen and confirmed first, and then his signature
      // line can be tapped to open the pad.
      for (const name of ['同行巡检人', '李卫东-driver02', '完成', '李卫东请进行签名']) await phone.tap(name);
      await phone.jump(1000);
      await drawSignature(phone);
      // Saving the pad starts the upload and leads back to the inspection, whose 确认 is then tried.
      await phone.tap('保存');
    },
    buttons: ['确认'],
  },
};

for (const [name, { as, begin, buttons, noun = '照片' }] of Object.entries(PLACES)) {
  test(`${name} holds its form open until it is stored`, async ({ signIn, backend }) => {
    const phone = await signIn(as);
    // Set before the form is opened, because begin already starts the upload.
    const releases = [PLAIN, WATERMARKED].map((path) => backend.faults.hang(path));
    // Taps each button and proves that it sent nothing. The first settle lets requests that are
    // still on their way arrive before they are counted; the last gives a wrongly sent one time to
    // show. With 12 requests recorded at the start, the list from index 12 on must be empty.
    async function expectRefusals(text: string) {
      await phone.settle();
      const sent = backend.requests.length;
      for (const button of buttons) {
        await phone.tap(button);
        await phone.expectToast(text);
      }
      await phone.settle();
      expect(backend.requests.slice(sent)).toEqual([]);
    }

    await begin(phone);
    await expect.poll(() => [...backend.sent(PLAIN), ...backend.sent(WATERMARKED)]).toHaveLength(1);
    await expectRefusals(`${noun}上传中，请稍后再试`);
    await phone.screenshot(`uploads/${name} running`);
    // Stopping turns the hanging upload into a failed one, which must hold the form just as well
    // but with another text.
    await phone.tap('点击停止');
    await expectRefusals(`有${noun}上传失败，请重传或删除`);
    await phone.screenshot(`uploads/${name} failed`);

    for (const release of releases) release();
    await phone.tap('重传');
    // What a stored upload offers differs by place: a photo can be viewed, a file chosen anew, a
    // signature written anew. An older photo on the page could satisfy this check too, so the next
    // one makes sure that nothing is left running or failed.
    await expect(phone.page.getByRole('button', { name: /^(查看|重新选择文件|重新签名)$/ }).last()).toBeVisible();
    await expect(phone.page.getByRole('button', { name: /^(重传|点击停止)$/ })).toHaveCount(0);
  });
}

test('a licence waits for the new photo that the phone is still copying', async ({ signIn, backend }) => {
  const REPORT = '/api/appTodolist/insertCertificateReport';
  const rejected = backend.use(todoState).todos[0]?.report?.annexInfo;
  const phone = await signIn('driver');
  // Must come before the photo is taken, as it catches the input's change event. The page then has
  // no file to upload yet, and still the form has to refuse.
  const handOver = await holdPicked(phone);
  await replaceLicence(phone);
  await phone.tap('确认上传');
  await phone.expectToast('照片上传中，请稍后再试');
  expect(backend.sent(REPORT)).toEqual([]);

  await handOver();
  await expect(phone.page.getByRole('button', { name: '点击停止' })).toHaveCount(0);
  await phone.tap('确认上传');
  await phone.expectToast('已提交审核');
  // Rules out the rejected photo's value and accepts another string. Because of the anchors, an
  // old value of 12 would not rule out a new 312. The other fields of the annex must come back
  // unchanged.
  const driveCardAnnex = expect.not.stringMatching(`^${rejected?.driveCardAnnex}$`);
  expect(backend.sent(REPORT)).toMatchObject([{ annexInfo: { ...rejected, driveCardAnnex } }]);
});

test('a defect waits for its photo, unless its answer is taken back', async ({ signIn, backend }) => {
  const orderId = ORDER.internal;
  const phone = await openOrder(await signIn('driver'), orderId);
  await phone.open('CarCheck', { checkType: 'DISPATCH_CAR_CHECK', orderId, orderSectionId: `${orderId}-1` });
  await fillCarCheck(phone);
  await answer(phone, 'item0', '有问题');
  await question(phone, 'item0').getByRole('textbox').fill('左前灯不亮');
  // This fault is not ended in the test. The last submission must succeed with the upload still
  // hanging, because the answer that called for the photo has been taken back.
  backend.faults.hang(WATERMARKED);
  await phone.pick(question(phone, 'item0').getByLabel('添加照片'));
  await phone.button('点击停止').waitFor();
  await phone.tap('提交');
  await phone.expectToast('照片上传中，请稍后再试');
  expect(backend.sent('/api/carCheck/insertOne')).toEqual([]);

  await answer(phone, 'item0', '没有问题');
  await phone.tap('提交');
  await phone.expectToast('提交成功!');
});

test('a receipt goes out with its slow second photo', async ({ signIn, backend }) => {
  const SAVE = '/api/App/updateOrderReceiptAnnex';
  const phone = await signIn('driver');
  await phone.open('Receipt', { orderId: ORDER.finishedBranch });
  await phone.settle();
  await addPhoto(phone, 'receiptAnnex');
  const stored = phone.page.getByRole('button', { name: '查看', exact: true });
  // Counted after the first photo is stored, since the receipt may hold others already. If two can
  // be viewed now, three must be visible in the end and three non-empty values sent.
  const count = (await stored.count()) + 1;
  const release = backend.faults.hang(WATERMARKED);
  await takePhoto(phone);
  await phone.button('点击停止').waitFor();
  await phone.tap('确 认');
  await phone.expectToast('照片上传中，请稍后再试');

  release();
  await expect(stored).toHaveCount(count);
  await phone.tap('确 认');
  await phone.expectRoute('Home');
  // The list must hold a single request, so this also proves that the refused attempt saved
  // nothing.
  expect(backend.sent(SAVE)).toMatchObject([{ receiptAnnex: Array(count).fill(expect.stringMatching(/./)) }]);
});

test('a lost signature says so, stays on the pad and can be sent again at once', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('WriteName', { actionType: 'carHandover' });
  const reconnect = backend.faults.drop(PLAIN);
  // With the clock stopped, the toast and the short-lived states on the pad stay in place for the
  // checks and screenshots.
  await phone.withClockStopped(async () => {
    await sign(phone);
    await phone.expectToast('签名上传失败，请重试');
    // The anchors tell the pad's own line from the toast, which goes on with 请重试.
    await phone.expectText(/^签名上传失败$/);
    await phone.screenshot('uploads/signature failed');
    reconnect();

    const release = backend.faults.hang(PLAIN);
    // Nothing is drawn again: the pad must have kept the strokes for the second sending.
    await phone.tap('确定');
    await phone.expectText('签名上传中');
    await phone.screenshot('uploads/signature running');
    release();
  });
  await phone.expectRoute('Home');
});

test('a lost plate photo says so and can be sent again', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('ImageRecognition');
  const reconnect = backend.faults.drop(PLAIN);
  await recognisePlate(phone);
  await phone.expectText('照片上传失败，请重新上传或重拍');
  await phone.screenshot('uploads/plate failed');
  reconnect();
  // The same photo is sent again without a new shot. The plate that appears next shows that it was
  // stored and read.
  await phone.tap('上传');
  await phone.expectText(trailers[0].id);
});
