/*
 * Drives a signed-in driver's hand-over form and compares what it shows with the records the dev
 * server keeps. Entries are made while update calls are dropped, or before any content is chosen,
 * and must still be there after a change of tab or a visit elsewhere. Time passes through `jump`,
 * and the requests recorded by `backend.sent` tell whether a save took place.
 */
import { HANDOVER, handoverState } from '../../devserver/features/handover/state';
import { expect, test } from '../support/test';
import { path, radio, tapOnCard } from './steps';

const stored = HANDOVER.toModify;
const changeCode = JSON.stringify({ handoverType: 'CHANGE', curCarHandoverId: stored });

test('what an autosave could not bring to the server is there again, and goes out with the next', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  // Looked up anew on each call, so the polled assertion sees the record as it is at that moment.
  const record = () => backend.use(handoverState).records.find(({ carHandoverId }) => carHandoverId === stored);
  await phone.open('CarHandover', { handoverType: 'CHANGE' });
  await phone.settle();
  await phone.control('showQrCode', changeCode);
  await phone.expectText('邮箱大小（600）L');
  await phone.control('showNothing');

  // Update calls are dropped until `reconnect` runs, so the cab's answer and explanation are
  // entered while no save can get through.
  const reconnect = backend.faults.drop(path('update'));
  await radio(phone, 'cab', '否').click();
  await phone.fill('请填写驾驶室是否整洁说明', '座椅破损');
  await phone.tap(phone.page.getByRole('tab', { name: '接收人' }));
  await phone.settle();
  reconnect();
  await phone.tap(phone.page.getByRole('tab', { name: '移交人' }));
  await expect(phone.field('请填写驾驶室是否整洁说明')).toHaveValue('座椅破损');
  await phone.fill('备注', '旧备注');
  // No clock jump comes before the poll below, so leaving the foreground has to send the remark.
  await phone.control('background');
  await expect.poll(() => record()?.transferorRemark).toBe('旧备注');
  await phone.control('foreground');
  await phone.fill('备注', '新备注');
  await phone.back();
  await phone.settle();
  // The explanation dates from the time without connection, and is expected on the record beside
  // the newest remark.
  expect(record()).toMatchObject({ transferorRemark: '新备注', carHandoverDetail: { cab: { explain: '座椅破损' } } });

  const saves = backend.sent(path('update')).length;
  await phone.open('VehicleHandoverRecords');
  await tapOnCard(phone, stored, '修改交接信息');
  await expect(phone.field('备注')).toHaveValue('新备注');
  await phone.jump(20_000);
  await phone.settle();
  await phone.back();
  await phone.settle();
  // Opening a record, waiting twenty seconds and leaving it without an edit must add nothing to
  // the count taken before.
  expect(backend.sent(path('update'))).toHaveLength(saves);
});

test('a remark outlasts a look elsewhere before any content is chosen', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('VehicleHandoverRecords');
  await tapOnCard(phone, HANDOVER.leadersTask, '修改交接信息');
  await phone.fill('备注', '左门有划痕');
  await phone.jump(20_000);
  await phone.settle();
  // Without chosen content no update goes out, so the remark found on return cannot have come from
  // one.
  expect(backend.sent(path('update'))).toEqual([]);
  await phone.back();
  await phone.settle();
  await tapOnCard(phone, HANDOVER.leadersTask, '修改交接信息');
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
});
