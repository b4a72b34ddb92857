/*
 * Checks that inspections survive answers that are lost, cut off or late without being stored
 * twice or going missing. The helpers fill the alcohol forms and stop just before the decisive
 * press, so that a test can set a fault at that point. A lost answer still leaves the request
 * carried out in the backend, while a hanging one arrives when the test lets it. The app then has
 * to find out what happened by reading again, and the tests judge it by the visible drafts, the
 * requests sent and the stored records.
 */
import { PENDING } from '@/core/enums';
import { inspectionState, PENDING_INSPECTION } from '../../devserver/features/inspections/state';
import { drivers } from '../../devserver/fleet/people';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const api = (name: string) => `/api/checkVehicle/${name}`;
/**
 * Hidden drafts are left out, so the count is that of the screen in front.
 */
const drafts = (phone: Phone) => phone.page.getByTestId('draft').filter({ visible: true });

/**
 * Must start on the list of drafts. It returns right after the press without waiting for a result,
 * which leaves the caller to check the route or the list.
 */
async function inspectDriver(phone: Phone, { driverName, empId }: (typeof drivers)[number]) {
  await phone.tap('+ 添加巡检对象');
  await phone.tap(phone.page.getByRole('button', { name: '请选择巡检对象' }));
  await phone.tap(`${driverName} ${empId}`);
  await phone.tap('未检出酒精');
  await phone.tap('提交');
}

/**
 * Needs a draft in the list and leaves the form ready but unconfirmed, so that faults for the
 * batch can still be set.
 */
async function fillSubmission(phone: Phone) {
  await phone.tap('提交');
  await phone.expectRoute('SubmitAlcoholInspection');
  await phone.tap('检查的车队');
  await phone.tap('苏州车队');
  await phone.pick('添加照片');
  await phone.settle();
}

test('what was sent without an answer is neither saved nor submitted twice', async ({ signIn, backend }) => {
  // Triples the timeout, as this test goes through two whole submissions.
  test.slow();
  const [first, second] = drivers;
  const { records } = backend.use(inspectionState);
  // The backend may already hold records, so the final count is compared with this one.
  const before = records.length;
  const phone = await signIn('leader');
  await phone.open('AddAlcoholInspection');
  const endSave = backend.faults.lose(api('insertTempOne'), 504);
  await inspectDriver(phone, first);
  await phone.expectRoute('AddAlcoholInspection');
  // The draft was saved although the answer was a 504. It must show once, neither missing nor
  // doubled.
  await expect(drafts(phone)).toHaveCount(1);
  endSave();

  // Neither the batch nor the look for it is answered, so he goes back and adds another.
  await fillSubmission(phone);
  const ends = [backend.faults.lose(api('insertBatch')), backend.faults.drop(api('selectPageTemp'))];
  await phone.tap('确认');
  await phone.settle();
  await phone.expectRoute('SubmitAlcoholInspection');
  // The faults end before he goes back, because returning to the list is what lets the app learn
  // that the batch had arrived.
  for (const end of ends) end();
  await phone.back();
  await phone.expectToast('上次提交已成功');
  await expect(drafts(phone)).toHaveCount(0);
  await inspectDriver(phone, second);
  await phone.expectRoute('AddAlcoholInspection');
  await expect(drafts(phone)).toHaveCount(1);

  // Drafts whose removal was lost stay out of the next batch.
  await fillSubmission(phone);
  const endRemoval = backend.faults.drop(api('deleteTemp'));
  await phone.tap('确认');
  await phone.expectToast('提交成功');
  await phone.open('AddAlcoholInspection');
  await phone.settle();
  // Checked while the removal is still cut off: the submitted draft must stay hidden even though
  // its deletion did not get through.
  await expect(drafts(phone)).toHaveCount(0);
  endRemoval();
  // Two batches of one driver each add two records. Had the first batch gone out again, there
  // would be three.
  expect(backend.use(inspectionState).records).toHaveLength(before + 2);
});

test('a batch waits until the newest draft is in the list', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('AddAlcoholInspection');
  await inspectDriver(phone, drivers[0]);
  await expect(drafts(phone)).toHaveCount(1);
  // The second draft gets saved, but the reading of the list hangs, so the screen knows only the
  // first one. A batch sent now would leave out the newest.
  const answer = backend.faults.hang(api('selectPageTemp'));
  await inspectDriver(phone, drivers[1]);
  await phone.expectRoute('AddAlcoholInspection');
  await phone.tap('提交');
  await phone.expectToast('数据加载中，请稍后再试');
  answer();
  await expect(drafts(phone)).toHaveCount(2);
  await phone.tap('提交');
  await phone.expectRoute('SubmitAlcoholInspection');
});

test('the drafts of a batch that is on its way go out in no other', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('AddAlcoholInspection');
  await inspectDriver(phone, drivers[0]);
  await expect(drafts(phone)).toHaveCount(1);
  await fillSubmission(phone);
  const answer = backend.faults.hang(api('insertBatch'));
  await phone.tap('确认');
  // Leaving too early would test something else, so the batch must first have reached the backend.
  await expect.poll(() => backend.sent(api('insertBatch'))).toHaveLength(1);
  await phone.back();
  await phone.expectRoute('AddAlcoholInspection');
  await phone.tap('提交');
  // While the batch is unanswered, its draft may still be listed. Refusing the press keeps it from
  // going out a second time.
  await phone.expectToast('数据加载中，请稍后再试');
  answer();
  await expect(drafts(phone)).toHaveCount(0);
});

test('a handling that got no answer is found again', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('DormInspection');
  await phone.open('DormHandleForm', { checkId: PENDING_INSPECTION.dorm, checkStatus: PENDING });
  await phone.fill('说明处理情况', '插线板已没收');
  // With the answer lost and the reading of the record cut off, the app cannot tell whether the
  // handling arrived, so it has to stay on the form.
  const ends = [backend.faults.lose(api('updateHandle')), backend.faults.drop(api('selectOne'))];
  await phone.tap('提交');
  await phone.settle();
  await phone.expectRoute('DormHandleForm');
  for (const end of ends) end();
  await phone.tap('提交');
  await phone.expectRoute('DormInspection');
  // The second press found the handling already stored and left the form without sending it again.
  expect(backend.sent(api('updateHandle'))).toHaveLength(1);
});
