/*
 * Checks that ledgers, tasks and batch repairs are not sent twice unasked when the backend has
 * acted on a call but its answer is lost. `lose` lets the call arrive without an answer, `drop`
 * keeps it from arriving, and both return a function that ends the fault. Dropping `selectPage`
 * too takes away the lookup that could tell whether a ledger is stored, and the app then has to
 * ask 可能已成功.
 */
import { REPORT, reportState } from '../../devserver/features/maintenance/reportState';
import { TASK } from '../../devserver/features/maintenance/taskState';
import type { Backend } from '../../devserver/framework/Backend';
import { takePhotos } from '../inspections/passCarCheck';
import { choose } from '../support/formSteps';
import { expect, test } from '../support/test';
import { card, cardButton, confirmItems, fillItem, REPORTS, startLedger } from './reports/steps';
import { inDrawer } from './tasks/steps';

const TASKS = '/api/carMaintainMonitor';

/**
 * Ids up to 34 belong to the reports present from the start, so the first ledger made by a test is
 * 35.
 */
const newLedgers = (backend: Backend) => backend.use(reportState).reports.filter(({ id }) => id > 34);

test('however many photos a ledger saves and submits without an answer, it is stored once', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '例行保养', '保养', '1');
  // Stays in force for all four photos, so no insert they set off is ever answered. The ledger
  // must be recognised as stored instead of being inserted again.
  backend.faults.lose(`${REPORTS}/insert`, 504);
  await takePhotos(phone, 'afterPhotos', 4);
  await phone.settle();
  expect(newLedgers(backend)).toHaveLength(1);

  await confirmItems(phone);
  backend.faults.lose(`${REPORTS}/updatePresent`);
  await phone.tap('提报');
  await phone.settle();
  // By its photos, which an earlier save has stored, nobody can tell whether it has been submitted.
  await phone.tap('提报');
  await phone.answerAlert('可能已成功', '取消');
  await phone.back();
  // 待审核 shows that the first submission took effect although its answer never came.
  await expect(card(phone, 35)).toContainText('待审核');
  expect(newLedgers(backend)).toHaveLength(1);
});

test('a new ledger that could not be looked for takes the corrections of the next press', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '例行保养', '保养', '1');
  // The insert is stored unanswered and the lookup fails as well, so the form cannot tell that its
  // ledger exists.
  const faults = [backend.faults.lose(`${REPORTS}/insert`), backend.faults.drop(`${REPORTS}/selectPage`)];
  await takePhotos(phone, 'afterPhotos', 1);
  await phone.settle();
  // Both faults end before the correction, so the next save can find the stored ledger and put the
  // new remark on it.
  for (const end of faults) end();
  await confirmItems(phone);
  await phone.fill('备注', '夜间');
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  // Matching an array also checks its length, so a second ledger would fail here even if one of
  // them had the remark.
  expect(newLedgers(backend)).toMatchObject([{ maintainReportRemark: '夜间' }]);
});

test('a new ledger that may be stored already is sent again only after a question', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '例行保养', '保养', '1');
  const end = backend.faults.lose(`${REPORTS}/insert`);
  backend.faults.drop(`${REPORTS}/selectPage`);
  await takePhotos(phone, 'afterPhotos', 1);
  await phone.settle();
  // Only the insert is answered again. The lookup stays dropped to the end of the test, so the
  // doubt remains and the app has to ask.
  end();
  await confirmItems(phone);
  // 取消 must leave the one ledger already stored; 确定 accepts the risk and inserts again, which
  // makes 2.
  for (const [answer, stored] of [
    ['取消', 1],
    ['确定', 2],
  ] as const) {
    await phone.tap('提报');
    await phone.answerAlert('可能已成功', answer);
    await phone.settle();
    expect(newLedgers(backend)).toHaveLength(stored);
  }
  await expect(phone.alert).toBeHidden();
});

test('nothing follows the report of a task, though its answer is lost', async ({ signIn, backend }) => {
  backend.faults.answer('/api/carCheckConfig/getCarCheckItems', []);
  const phone = await signIn('service');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
  await phone.tap('提报');
  backend.faults.lose(`${TASKS}/updateEndPresent`, 504);
  // Before the photo saves itself.
  await phone.withClockStopped(async () => {
    await takePhotos(phone, '机油-50', 1);
    await inDrawer(phone, '提报').click();
  });
  await phone.expectText('车队审核中');
  await phone.settle();
  // Gives a delayed save of the photo time to go out; leaving the screen afterwards is one more
  // occasion for it.
  await phone.wait(2000);
  await phone.back();
  await phone.settle();
  // `updateEnd` is the plain save and `updateEndPresent` the report. A save after the report would
  // touch a task that is already with the fleet for approval.
  expect(backend.sent(`${TASKS}/updateEnd`)).toEqual([]);
});

test('a batch repair whose report got no answer is reported again only after a question', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('EditBatchMaintenance', { carId: '沪DC3915', batchRepairName: '夏季空调检修' });
  await phone.tap('提报');
  await choose(phone, '维修站', '青浦维修站');
  await phone.fill('公里数', '1');
  backend.faults.lose('/api/carRepair/service/submitAccountMaintain');
  await phone.tap('确定');
  await phone.settle();
  expect(await phone.history('toast')).not.toContain('提交成功');
  await phone.tap('确定');
  await phone.answerAlert('可能已成功', '取消');
  await phone.expectRoute('EditBatchMaintenance');
  // The second press got no further than the question, so the unanswered report is still the only
  // one sent.
  expect(backend.sent('/api/carRepair/service/submitAccountMaintain')).toHaveLength(1);
});

test('a report submitted from its card without an answer is submitted again only after a question', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('Maintenance');
  await card(phone, REPORT.draft).waitFor();
  async function submit() {
    await phone.tap(cardButton(phone, REPORT.draft, '提报'));
    await phone.answerAlert('确定要提报吗？');
    await phone.settle();
  }
  const ends = [backend.faults.lose(`${REPORTS}/updatePresent`), backend.faults.drop(`${REPORTS}/selectPage`)];
  await submit();
  for (const end of ends) end();
  // The faults are over, yet this press must still ask, because the first submission was never
  // answered. The question comes after the usual confirmation inside `submit`.
  await submit();
  await phone.answerAlert('可能已成功', '取消');
  expect(backend.sent(`${REPORTS}/updatePresent`)).toHaveLength(1);
});
