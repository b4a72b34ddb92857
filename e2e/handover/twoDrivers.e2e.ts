/*
 * Plays the hand-over between two drivers, at first with two phones on one dev server and then
 * with one phone and codes made up here. The receiver shows a code, the transferor scans it and
 * fills in the form, and the receiver's polls pick up what was saved. Time therefore has to pass
 * on the transferor's phone first and on the receiver's afterwards. Further tests cover codes of
 * the wrong type, refusals from the server and the change to a new code after completion.
 */
import { HANDOVER, handoverState, handoverStatus } from '../../devserver/features/handover/state';
import { sign } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { addPhoto, answerAllYes, chooseContent, chooseVehicle, path, radio, row, tickPledge } from './steps';

const openReceiverTab = (phone: Phone) => phone.tap(phone.page.getByRole('tab', { name: '接收人' }));

/**
 * The receiver's code as the scanner would read it; just the id of the record varies.
 */
const changeCode = (curCarHandoverId: string) =>
  JSON.stringify({ loginName: 'driver02', userName: '李卫东', handoverType: 'CHANGE', curCarHandoverId });

test('a trailer passes from one phone to another', async ({ signIn, backend }) => {
  test.slow();
  const receiver = await signIn('coDriver');
  const transferor = await signIn('driver');
  for (const phone of [receiver, transferor]) {
    await phone.open('VehicleHandover');
    await phone.tap('司机变更交接');
  }
  await openReceiverTab(receiver);
  await receiver.settle();
  // Takes the parent element, so the picture includes what surrounds the code. The other phone's
  // camera gets this real picture, which tests drawing and reading together.
  const code = await receiver.page.getByTestId('handover-code').locator('..').screenshot();
  await transferor.control('showPicture', `data:image/png;base64,${code.toString('base64')}`);
  const identity = {
    carHandoverId: 'JJ0101',
    receiverName: '李卫东',
    receiverCode: 'driver02',
    transferorCode: 'driver01',
    transferorName: '张建国',
  };
  await transferor.expectSent(path('insert'), identity);

  await chooseContent(transferor, '车挂');
  await chooseVehicle(transferor, 'trailerId', '沪K8216挂');
  await answerAllYes(transferor);
  // Zero is a valid number of spare tires. It must arrive as the string 0 and not be taken for a
  // missing entry.
  await transferor.fill('数量', '0');
  await radio(transferor, 'toolboxKey', '否').click();
  await transferor.fill('说明', '钥匙遗失');
  // First the transferor's autosave, then the receiver's poll; the other way round the poll would
  // find nothing new.
  await transferor.jump(20_000);
  await transferor.settle();
  await receiver.jump(10_000);
  await expect(receiver.field('原因')).toHaveValue('钥匙遗失');
  // The receiver sees the entries while they are still a draft, but cannot confirm before the
  // transferor has submitted.
  await expect(receiver.page.getByRole('button', { name: '确认' })).toBeDisabled();
  // Written before the submission, so the later polls must leave it in place until it is sent with
  // the confirmation.
  await receiver.fill('接收人人备注', '已核对');

  await tickPledge(transferor);
  await transferor.tap('提交');
  await sign(transferor);
  await transferor.expectRoute('Home');
  // One answer of 否, for the toolbox key, is enough to turn `handoverIsNormal` to WHETHER_NO.
  await transferor.expectSent(path('updateSubmit'), {
    ...identity,
    trailerId: '沪K8216挂',
    handoverContent: 'HANGING',
    handoverType: 'CHANGE',
    handoverPlace: expect.stringContaining('上海'),
    transferorRemark: '',
    handoverPromise: 'WHETHER_YES',
    handoverIsNormal: 'WHETHER_NO',
    trailerHandoverDetail: expect.objectContaining({
      toolboxKey: { whether: 'WHETHER_NO', annexList: [], explain: '钥匙遗失' },
      spareTire: { whether: 'WHETHER_YES', annexList: [], number: '0' },
    }),
    confirmImg: expect.any(String),
  });

  // The poll that brings the submitted status and so enables the confirm button.
  await receiver.jump(10_000);
  await tickPledge(receiver);
  await receiver.tap('确认');
  await sign(receiver);
  await receiver.expectToast('交接成功');
  await receiver.expectRoute('Home');
  expect(backend.sent(path('updateConfirm'))).toEqual([
    { receiverRemark: '已核对', carHandoverId: 'JJ0101', receiverImg: expect.any(String) },
  ]);
});

test("a departure refuses a driver change's code and takes the fleet leader's task", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DimissionCarHandover', { handoverType: 'QUIT' });
  await phone.settle();
  await phone.control('showQrCode', changeCode('JJ0100'));
  await expect(phone.alert).toBeVisible();
  // The refused code stays in view for three seconds and is then taken away, so that answering the
  // alert does not start another scan. One alert is expected for the whole time, and none after
  // it.
  await phone.wait(3000);
  await phone.control('showNothing');
  await phone.settle();
  await phone.answerAlert('所选的交接类型不一致');
  await expect(phone.alert).toBeHidden();

  // An empty answer means that the fleet leader has created no task. After `restore` the same
  // button fetches one and fills in the receiver.
  const restore = backend.faults.empty(path('selectNotFace'));
  await phone.tap('使用非当面交接');
  await phone.answerAlert('当前车队长未创建交接任务');
  restore();
  await phone.tap('使用非当面交接');
  await expect(row(phone, 'receiverName').getByRole('textbox')).toHaveValue('李卫东');
  await phone.jump(10_000);
  await phone.expectSent(
    path('update'),
    expect.objectContaining({ carHandoverId: HANDOVER.leadersTask, handoverType: 'QUIT' }),
  );

  await phone.tap('清除');
  await phone.answerAlert('是否清除当前数据？');
  // Clearing drops the task as well, and the form is back at the point where a code has to be
  // scanned.
  await phone.expectText('请扫描接收人二维码');
});

test('the entries survive every refusal and a lost autosave', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.settle();
  await phone.control('showQrCode', changeCode(HANDOVER.toModify));
  await phone.expectSent(path('selectId'), { carHandoverId: HANDOVER.toModify });
  await phone.settle();
  await phone.expectText('邮箱大小（600）L');
  await phone.control('showNothing');
  // The pledge is asked for before the form's fields are checked.
  await phone.tap('提交');
  await phone.answerAlert('请先同意交接承诺书');

  await tickPledge(phone);
  await radio(phone, 'cab', '否').click();
  // Two answers of 否 call for explanations and photos. The bumper is set back to 是 further down,
  // which lifts its demand, while the cab's has to be met.
  await radio(phone, 'bumper', '否').click();
  await phone.tap('提交');
  await phone.answerAlert('有信息未填写完整，请检查');
  await expect(row(phone, 'cabExplain')).toContainText('请填写说明');
  await expect(row(phone, 'cabPhotos')).toContainText('照片不能为空');
  await radio(phone, 'bumper', '是').click();
  await phone.fill('请填写驾驶室是否整洁说明', '座椅破损');
  await addPhoto(phone, 'cabPhotos');

  backend.faults.refuse(path('selectTankInfo'));
  await chooseVehicle(phone, 'carId', '沪DB5072');
  // Without tank figures the label shows dashes, and not the 600 of the truck chosen before.
  await phone.expectText('邮箱大小（--）L');

  // One autosave falls into this gap; its entries must turn up in a later save.
  const reconnect = backend.faults.drop(path('update'));
  await phone.jump(20_000);
  await phone.settle();
  reconnect();

  backend.faults.refuse(path('updateSubmit'), '车辆有未完成的任务');
  await phone.tap('提交');
  await phone.expectRoute('WriteName');
  await phone.settle();
  // Counted once the signature screen is open: while the driver signs, no autosave may go out.
  const saves = backend.sent(path('update')).length;
  await phone.jump(20_000);
  await phone.settle();
  expect(backend.sent(path('update'))).toHaveLength(saves);
  await sign(phone);
  await phone.expectToast('车辆有未完成的任务');

  // An edit after the refused submission. The save that follows has to carry it together with the
  // truck, the cab's explanation and photo, and a bumper without explanation.
  await phone.fill('备注', '稍后再交');
  await phone.jump(20_000);
  await phone.expectSent(
    path('update'),
    expect.objectContaining({
      carId: '沪DB5072',
      transferorRemark: '稍后再交',
      carHandoverDetail: expect.objectContaining({
        cab: { whether: 'WHETHER_NO', explain: '座椅破损', annexList: [expect.any(String)] },
        bumper: { whether: 'WHETHER_YES', annexList: [] },
      }),
    }),
  );

  // A 404 on saving says that the record is gone, so the form gives it up and asks for a new scan,
  // whereas the refusals above left it as it was.
  backend.faults.refuse(path('update'), '交接记录不存在', 404);
  await phone.jump(20_000);
  await phone.expectText('请扫描接收人二维码');
});

test('the receiver gets a new code once his hand-over is finished', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await openReceiverTab(phone);
  await phone.settle();
  // Finished under the id that the receiver's code carries, as if the hand-over had been
  // completed.
  backend
    .use(handoverState)
    .records.push({ carHandoverId: 'JJ0101', handoverStatus: handoverStatus.HANDOVER_FINISHED });
  await phone.jump(10_000);
  await phone.settle();
  // The first jump lets a poll find the finished record, the second must already ask for the new
  // id, JJ0102.
  await phone.jump(10_000);
  await phone.expectSent(path('selectId'), { carHandoverId: 'JJ0102' });
});
