/*
 * Puts the hand-over screens through answers that come late, get lost or are refusals. Each test
 * sets a fault on one call, acts on the phone while it lasts, then lifts it through the function
 * that the fault returned. What counts is the entries still shown, the route reached and the
 * number of requests sent, since a repeated insert, submission or confirmation would be a second
 * hand-over step on the server. Records are also pushed straight into the dev server's state, to
 * stand for what the other driver did.
 */
import { LOCATION_OFF } from '@/platform/location/types';
import { HANDOVER, handoverState, handoverStatus } from '../../devserver/features/handover/state';
import { centres } from '../../devserver/fleet/sites';
import { sign } from '../capture/steps';
import { expect, test } from '../support/test';
import { chooseContent, path, tapOnCard, tickPledge } from './steps';

const ENUMS = '/api/basicDataPub/selectEnumsByCode';

test('polls that take longer than their period still show the record, one at a time', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.settle();
  // Nobody scans a code here: the record is put into the state under the id that the receiver's
  // tab polls for.
  backend.use(handoverState).records.push({ carHandoverId: 'JJ0101', transferorName: '李卫东' });
  const answer = backend.faults.hang(path('selectId'));
  // The polls are counted under a stopped clock, so the two jumps of ten seconds are what makes
  // them fall due.
  await phone.withClockStopped(async () => {
    await phone.jump(10_000);
    await phone.settle();
    await expect.poll(() => backend.sent(path('selectId'))).toHaveLength(1);
    await phone.jump(10_000);
    await phone.settle();
    // The second period has passed while the first poll still waits, and no other may join it. The
    // count stays at 1 until `answer` lets the first one finish.
    expect(backend.sent(path('selectId'))).toHaveLength(1);
    answer();
  });
  await expect(phone.field('移交人').last()).toHaveValue('李卫东');
});

test("a late task of the fleet leader's leaves the scanned hand-over", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // This answer is held back over the leaving and reopening of the screen, so it belongs to a
  // visit that has ended.
  const answerTask = backend.faults.hang(path('selectNotFace'));
  await phone.open('DimissionCarHandover', { handoverType: 'QUIT' });
  await phone.tap('使用非当面交接');
  await phone.settle();
  await phone.back();
  await phone.expectRoute('Home');
  await phone.open('DimissionCarHandover', { handoverType: 'QUIT' });
  await phone.settle();
  const code = { loginName: 'driver03', userName: '陈海涛', handoverType: 'QUIT', curCarHandoverId: 'JJ0200' };
  await phone.control('showQrCode', JSON.stringify(code));
  await phone.fill('备注', '左门有划痕');
  // The old task arrives after a remark was typed into the scanned hand-over. Were it taken over,
  // it would replace that remark.
  answerTask();
  await phone.settle();
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
});

test('a lost record, id or list of contents is offered again', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // Three calls fail independently and are restored one by one, so each tap on the reload button
  // has to recover the part that has just come back.
  const mendRecord = backend.faults.drop(path('selectId'));
  const mendId = backend.faults.drop(path('selectInsertId'));
  const mendContents = backend.faults.drop(ENUMS);
  await phone.open('CarHandoverRecipientDetail', { carHandoverId: HANDOVER.toConfirm, mode: 'confirmInfo' });
  await phone.expectText('数据加载失败，请检查网络');
  mendRecord();
  await phone.tap('重新加载');
  await expect(phone.field('原因')).toHaveValue('左后轮胎面磨损');

  // The id call is still dropped, and without an id the receiver's tab has no code to offer but a
  // failure message.
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.expectText('数据加载失败，请检查网络');
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.settle();
  mendId();
  await phone.tap('重新加载');
  // Typed between the two reloads: fetching the list of contents must not reset a form that is
  // already in use.
  await phone.fill('备注', '左门有划痕');
  mendContents();
  await phone.tap('重新加载');
  await chooseContent(phone, '车挂');
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
});

test('the receiver gets the tank figures once he has a position, and learns of a confirmation whose answer was lost', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.control('setPosition', LOCATION_OFF);
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.settle();
  const { records } = backend.use(handoverState);
  // A copy of a complete stored record under the receiver's new id, so that the next poll finds a
  // hand-over with a tank to show.
  records.push({ ...records.find((it) => it.carHandoverId === HANDOVER.toConfirm), carHandoverId: 'JJ0101' });
  await phone.jump(10_000);
  await phone.answerAlert('请开启手机定位功能');
  await phone.jump(10_000);
  await phone.settle();
  // One more poll has run with the position still off, and the request to switch it on may not
  // come up a second time.
  await expect(phone.alert).toHaveCount(0);
  await phone.control('setPosition', centres.shanghai);
  await phone.jump(10_000);
  await phone.expectText('邮箱大小（600）L');

  await tickPledge(phone);
  // With the confirmation's answer lost and the reads dropped too, the app cannot learn the
  // outcome, so it has to stay on the form.
  backend.faults.lose(path('updateConfirm'));
  const reconnect = backend.faults.drop(path('selectId'));
  await phone.tap('确认');
  await sign(phone);
  await phone.settle();
  await phone.expectRoute('CarHandover');
  reconnect();
  await phone.jump(10_000);
  // The first poll that gets through finds the record finished. That alone leads home, and the
  // confirmation remains at one request.
  await phone.expectToast('交接已完成');
  await phone.expectRoute('Home');
  expect(backend.sent(path('updateConfirm'))).toHaveLength(1);
});

test('a submission without an answer is looked for, and not made again', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  backend.faults.lose(path('updateSubmit'));
  await phone.open('VehicleHandoverRecords');
  await tapOnCard(phone, HANDOVER.toModify, '修改交接信息');
  await phone.settle();
  await tickPledge(phone);
  // The app looks for a submission whose answer is missing by reading the record, so dropping the
  // reads keeps the outcome open for now.
  const reconnect = backend.faults.drop(path('selectId'));
  await phone.tap('提交');
  await sign(phone);
  await phone.settle();
  await phone.expectRoute('CarHandoverTurnoverDetail');
  reconnect();
  await phone.tap('提交');
  await sign(phone);
  await phone.expectToast('操作成功');
  await phone.expectRoute('Home');
  // The second tap and signature found the first submission on the server and reported success
  // without posting again.
  expect(backend.sent(path('updateSubmit'))).toHaveLength(1);
});

test('a pick-up that was finished without an answer makes way for a new one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.expectText('交接内容');
  await phone.back();
  await phone.expectRoute('Home');
  const [record] = backend.use(handoverState).records;
  // The first record in the list is finished on the server while the app is away. The empty object
  // merely satisfies the type if the list has no entry.
  Object.assign(record ?? {}, { handoverStatus: handoverStatus.HANDOVER_FINISHED });
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.expectToast('上次的交接已完成');
  await phone.expectText('交接内容');
  // One insert for each visit: the finished hand-over is not resumed, and a new one is created in
  // its place.
  expect(backend.sent(path('insert'))).toHaveLength(2);
});

test('the code of a finished hand-over is refused with a word', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.settle();
  await phone.control('showQrCode', JSON.stringify({ handoverType: 'CHANGE', curCarHandoverId: HANDOVER.finished }));
  await expect(phone.alert).toContainText('交接已完成，请扫描接收人的新二维码');
  // The code stays before the camera for five more seconds, and still it is read from the server
  // just once.
  await phone.wait(5000);
  expect(backend.sent(path('selectId'))).toHaveLength(1);
});

test('a hand-over that cannot be created is tried once for each scan', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.settle();
  const accept = backend.faults.refuse(path('insert'), '接收人已离职');
  await phone.control('showQrCode', JSON.stringify({ handoverType: 'CHANGE', curCarHandoverId: 'JJ0200' }));
  await expect(phone.alert).toContainText('交接记录创建失败，请重新扫码');
  await phone.wait(5000);
  expect(backend.sent(path('insert'))).toHaveLength(1);
  // Lifted before the alert is answered, because closing it allows the code, which is still shown,
  // to be scanned again at once.
  accept();
  await phone.answerAlert('交接记录创建失败，请重新扫码');
  await phone.expectText('交接内容');
});
