/*
 * Plays the induction exam on the phone: failing and sitting it again, a refused submission, and
 * submissions whose answer gets lost. Each test sets up the dev server's state or faults, hands in
 * one of the prepared papers, and checks the screen, the requests received under SAVE, or both. A
 * question is worth 20 points and 80 is enough to pass, so the papers score 60, 80 and 100.
 */
import { inductionState } from '../../devserver/features/workbench/state';
import { expect, test } from '../support/test';
import { ALL_RIGHT, answerPaper, FOUR_RIGHT, THREE_RIGHT } from './answerPaper';

const SAVE = '/api/inductionTraining/saveOrUpdateExamResult';

test('a new driver fails the exam, reads the answers and passes at the pass mark', async ({ signIn, backend }) => {
  // Has to come before the sign-in, because the prompt to sit the exam is answered right after it.
  backend.use(inductionState).failedExam.add('driver01');
  const phone = await signIn('driver');
  await phone.answerAlert('入职考试未通过，是否现在考试');
  await phone.expectText('驾驶员入职考试');
  await answerPaper(phone, THREE_RIGHT);
  // Three right answers make 3 x 20 = 60, which is below 80.
  await phone.expectSent(SAVE, { examResultId: 1, trainId: 1, userScore: 60, isPass: 'WHETHER_NO' });
  await phone.expectText(/^不合格$/, '低于80分即不及格');

  await phone.tap('查看正确答案');
  // The paper clicks these two as C, then A, and still scores, so the order of the clicks does not
  // matter.
  await phone.expectText('正确答案：AC');
  await expect(phone.page.getByText(/^解析：/)).toHaveCount(2);
  await phone.screenshot('training/review');
  await phone.tap('再考一次');
  await phone.expectRoute('DriverExam');
  await answerPaper(phone, FOUR_RIGHT);
  // Four right answers make exactly 80, which shows that the pass mark itself passes.
  await phone.expectSent(SAVE, { examResultId: 1, trainId: 1, userScore: 80, isPass: 'WHETHER_YES' });
  await phone.tap('确认');
  await phone.expectRoute('Home');
});

test('a refused submission keeps the answers, and the list shows the new verdict', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Training');
  await phone.tap('考试培训');
  await phone.expectSent('/api/inductionTraining/selectExamResultPage', { page: 1, rows: 10 });
  await phone.expectText('未考试');
  await expect(phone.button('扫码签到')).toBeHidden();
  await phone.tap('参加考试');
  await phone.expectRoute('DriverExam');

  // The refusal lasts until accept is called. Nothing is chosen again after that, so the 100
  // points below prove that the answers were kept.
  const accept = backend.faults.refuse(SAVE, '考试已暂停');
  await answerPaper(phone, ALL_RIGHT);
  await phone.expectToast('考试已暂停');
  accept();
  await phone.tap('提交');
  await phone.expectText(/^100$/);
  await phone.open('Training');
  await expect(phone.page.getByText('合格', { exact: true })).toHaveCount(2);
});

test('an exam whose answer is lost is neither sat nor scored again', async ({ signIn, backend }) => {
  backend.use(inductionState).failedExam.add('driver01');
  const phone = await signIn('driver');
  await phone.answerAlert('入职考试未通过，是否现在考试');
  backend.faults.lose(SAVE);
  await answerPaper(phone, THREE_RIGHT);
  await phone.tap('再考一次');
  backend.faults.lose(SAVE, 504);
  await answerPaper(phone, FOUR_RIGHT);
  await phone.expectText(/^80$/, /^合格$/);
  // Two papers were handed in and two requests arrived, so neither loss made the app send a paper
  // twice.
  expect(backend.sent(SAVE)).toHaveLength(2);
});

test('an exam of unknown fate is not asked about at the next one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DriverExam', { trainId: 1, examResultId: 1 });
  // Unlike a single loss, this one goes on until end is called, so the fate of the first exam
  // stays unknown when the driver leaves it.
  const end = backend.faults.loseFrom(SAVE, 'drop');
  await answerPaper(phone, ALL_RIGHT);
  await phone.settle();
  end();
  await phone.back();
  await phone.open('DriverExam', { trainId: 2, examResultId: 2 });
  await answerPaper(phone, FOUR_RIGHT);
  // 80 is the score of the second paper; the first would have shown 100.
  await phone.expectText(/^80$/);
});
