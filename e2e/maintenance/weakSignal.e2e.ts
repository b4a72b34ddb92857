/*
 * Checks ledgers, tasks and batch repairs on a poor connection, where answers are late or lost. A
 * hanging fault keeps a request open until its returned function is called, and a dropped one
 * loses it. Each test then goes on using the app, by closing drawers, leaving screens or taking
 * more photos, and checks that input survives and that nothing is sent twice or out of date.
 */
import { REPORT } from '../../devserver/features/maintenance/reportState';
import { TASK } from '../../devserver/features/maintenance/taskState';
import { takePhotos } from '../inspections/passCarCheck';
import { choose, field } from '../support/formSteps';
import { expect, test } from '../support/test';
import { cardButton, fillItem, REPORTS, startLedger } from './reports/steps';
import { inDrawer } from './tasks/steps';

const TASKS = '/api/carMaintainMonitor';
const BATCH = '/api/carRepair/servicer';
const inProgress = { carId: '沪DC3915', batchRepairName: '夏季空调检修' };

test('a ledger whose insert timed out is inserted again by "保存", and not by the next photo', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '例行保养', '保养', '1');
  // This fault is not lifted, so the first insert stays unanswered and the wait below carries it
  // past its time limit.
  backend.faults.hang(`${REPORTS}/insert`);
  await takePhotos(phone, 'afterPhotos', 1);
  await expect.poll(() => backend.sent(`${REPORTS}/insert`)).toHaveLength(1);
  await phone.wait(30_000);
  await phone.pick('添加照片');
  await phone.tap('确定');
  await phone.settle();
  await phone.wait(1000);
  // After a timeout nobody knows whether the ledger was stored. A background photo must not risk a
  // duplicate, so the insert is repeated on an explicit "保存", and then with both photos.
  expect(backend.sent(`${REPORTS}/insert`)).toHaveLength(1);
  await phone.tap('保存');
  await expect
    .poll(() => backend.sent(`${REPORTS}/insert`)[1])
    .toMatchObject({ accountMaintainDetails: [{ afterPhotos: [{}, {}] }] });
});

test('the back key works over the mask of a ledger that is being saved', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.tap(phone.page.getByRole('button', { name: '清洗燃油系统' }));
  backend.faults.hang(`${REPORTS}/update`);
  await phone.pick('添加照片');
  await expect.poll(() => backend.sent(`${REPORTS}/update`)).toHaveLength(1);
  // The first press of the back key closes the drawer and the second leaves the ledger, though the
  // update is still unanswered.
  await phone.back();
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
  await phone.back();
  await phone.expectRoute('Home');
});

test('a saved ledger opens again while its list is still being read', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('Maintenance');
  await phone.tap(cardButton(phone, REPORT.draft, '查看详情'));
  await phone.settle();
  // The list's reload hangs from here on, so the card pressed below comes from the rows already on
  // screen.
  backend.faults.hang(`${REPORTS}/selectPage`);
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  await phone.tap(cardButton(phone, REPORT.draft, '查看详情'));
  await phone.expectText('清洗燃油系统');
  // Filling the field proves that the reopened ledger is editable and not covered by the pending
  // list.
  await phone.fill('备注', '夜间');
});

test('a task takes no entries while it is saved, and no form opens on a task older than its save', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.saved });
  await phone.tap('提报');
  await phone.fill('备注', '补充说明');
  const answer = backend.faults.hang(`${TASKS}/updateEnd`);
  await phone.tap(inDrawer(phone, '保存'));
  await expect(phone.field('备注')).not.toBeEditable();
  // The save itself succeeds, but the task cannot be read again afterwards, which leaves an
  // outdated copy on screen.
  const recover = backend.faults.drop(`${TASKS}/selectId`);
  answer();
  await phone.expectToast('操作成功');
  await phone.expectText('重新加载');
  recover();
  // This press opens no form; it starts another load and says so. Once that has succeeded, the
  // next press opens the form with the saved remark.
  await phone.tap('提报');
  await phone.expectToast('数据加载失败，正在重新加载，请稍后再试');
  await phone.tap('提报');
  await expect(phone.field('备注')).toHaveValue('补充说明');
});

test('a batch repair is shown and reported with its latest photos', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('EditBatchMaintenance', inProgress);
  await phone.tap('加注制冷剂');
  // The photo is stored but the detail cannot be read back, so the count of 1 after reopening has
  // to come from what the phone kept.
  const recover = backend.faults.drop(`${BATCH}/selectDetailForReadyReport`);
  await takePhotos(phone, 'beforePhoto', 1);
  await phone.tap(inDrawer(phone, '收起'));
  await phone.back();
  await phone.expectRoute('Home');

  await phone.open('EditBatchMaintenance', inProgress);
  await phone.tap('加注制冷剂');
  await expect(field(phone, 'beforePhoto').getByLabel('查看')).toHaveCount(1);
  recover();
  await takePhotos(phone, 'afterPhoto', 1);
  await phone.settle();
  // The second after photo is still being saved while the report is filled in and the screens are
  // left. The report has to wait for that save.
  const answer = backend.faults.hang(`${BATCH}/updateDetailForQuoted`);
  await phone.pick('添加照片');
  await phone.tap(inDrawer(phone, '收起'));
  await phone.tap('提报');
  await choose(phone, '维修站', '青浦维修站');
  await phone.fill('公里数', '1');
  await phone.tap('确定');
  await phone.back();
  await phone.back();
  await phone.wait(1000);
  answer();
  await phone.expectToast('提交成功');
  // Two after photos prove the waiting: a report sent before the answer could have carried one.
  expect(backend.sent('/api/carRepair/service/submitAccountMaintain')).toMatchObject([
    { accountMaintainDetails: [{}, { beforePhotos: [{}], afterPhotos: [{}, {}] }] },
  ]);
});

test("a task's photo outlasts a closed drawer and a lost save", async ({ signIn, backend }) => {
  const phone = await signIn('service');
  // A locator is looked up at each use, so it also serves for the drawer that is opened later.
  const photos = field(phone, '机油-50').getByLabel('查看');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
  await phone.tap('提报');
  const stored = await photos.count();
  const reconnect = backend.faults.drop(`${TASKS}/updateEnd`);
  await takePhotos(phone, '机油-50', 1);
  await phone.tap(inDrawer(phone, '收起'));
  await phone.settle();
  await phone.back();
  await phone.expectRoute('Home');

  reconnect();
  // Lost attempts are in the log as well, so they are counted before the task is reopened.
  const saves = backend.sent(`${TASKS}/updateEnd`).length;
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
  await phone.tap('提报');
  await expect(photos).toHaveCount(stored + 1);
  await phone.tap(inDrawer(phone, '收起'));
  // Closing the reopened drawer must send the kept photo once more, now that the connection is
  // back.
  await expect.poll(() => backend.sent(`${TASKS}/updateEnd`)).toHaveLength(saves + 1);
});
