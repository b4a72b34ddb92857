import { HANDOVER, handoverState } from '../../devserver/features/handover/state';
import { expect, test } from '../support/test';
import { chooseContent, path } from './steps';

const ENUMS = '/api/basicDataPub/selectEnumsByCode';

test('polls that take longer than their period still show the record, one at a time', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.settle();
  backend.use(handoverState).records.push({ carHandoverId: 'JJ0101', transferorName: '李卫东' });
  const answer = backend.faults.hang(path('selectId'));
  await phone.withClockStopped(async () => {
    await phone.jump(10_000);
    await phone.settle();
    await expect.poll(() => backend.sent(path('selectId'))).toHaveLength(1);
    await phone.jump(10_000);
    await phone.settle();
    expect(backend.sent(path('selectId'))).toHaveLength(1);
    answer();
  });
  await expect(phone.field('移交人').last()).toHaveValue('李卫东');
});

test("a late task of the fleet leader's leaves the scanned hand-over", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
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
  answerTask();
  await phone.settle();
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
});

test('a lost record, id or list of contents is offered again', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const mendRecord = backend.faults.drop(path('selectId'));
  const mendId = backend.faults.drop(path('selectInsertId'));
  const mendContents = backend.faults.drop(ENUMS);
  await phone.open('CarHandoverRecipientDetail', { carHandoverId: HANDOVER.toConfirm, mode: 'confirmInfo' });
  await phone.expectText('数据加载失败，请检查网络');
  mendRecord();
  await phone.tap('重新加载');
  await expect(phone.field('原因')).toHaveValue('左后轮胎面磨损');

  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.expectText('数据加载失败，请检查网络');
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.settle();
  mendId();
  await phone.tap('重新加载');
  await phone.fill('备注', '左门有划痕');
  mendContents();
  await phone.tap('重新加载');
  await chooseContent(phone, '车挂');
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
});
