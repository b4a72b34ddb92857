/*
 * Follows a driver through a course document: the reading time that is counted, the signature this
 * unlocks, and the assessment that may come after it. The tests look at the requests received
 * under REPORT and at the course row in the dev server's state. That row is the live object, so a
 * test can set its fields before the screen opens and watch the reading time grow in it
 * afterwards. Faults are switched on just before the step they are to hit.
 */
import { assessmentQuestions } from '../../devserver/features/training/questions';
import { COURSE, courseState } from '../../devserver/features/training/state';
import { yesNo } from '../../devserver/framework/enums';
import { byId } from '../../devserver/framework/rows';
import { sign } from '../capture/steps';
import { expect, test } from '../support/test';
import { answerPaper, FOUR_RIGHT } from './answerPaper';

const REPORT = '/api/appCourse/updateInfoById';
const PARAMS = { courseId: COURSE.document, type: 'headquarter', title: '夏季行车安全手册' };
/**
 * The part that the reports have in common; each expectation adds the fields of its own step.
 */
const ONLINE = { courseId: COURSE.document, studyMode: 'ONLINE' };

test('a document is read for three minutes, with a warning when idle, and signed', async ({ signIn, backend }) => {
  const course = byId(backend.use(courseState).courses, COURSE.document);
  const phone = await signIn('driver');
  async function read(seconds: number) {
    // Goes forward ten seconds at a time and lets the server's total catch up before the next
    // step, so the test's clock does not outrun the reports.
    for (let passed = 0; passed < seconds; passed += 10) {
      // Taken before the clock moves: from 60, the round ends once the server holds 70 or more.
      const total = Number(course.studySumTime) + 10;
      await phone.wait(10_000);
      await expect.poll(() => Number(course.studySumTime)).toBeGreaterThanOrEqual(total);
      await phone.settle();
    }
  }
  await phone.open('Material', PARAMS);
  await expect(phone.page.locator('canvas').first()).toBeVisible();
  // The course starts with 60 of the 180 seconds, so about 120 are left. The pattern takes 110 to
  // 129, since a few may have passed by now.
  await expect(phone.page.getByRole('button', { name: /^1[12]\ds后可签名$/ })).toBeDisabled();
  await read(100);
  // The first report carries the total and not the gain: 60 + 10 = 70.
  expect(backend.sent(REPORT)[0]).toEqual({ ...ONLINE, studySumTime: 70 });
  // The 100 seconds passed without a touch, which is what brings up the idle warning.
  await phone.answerAlert('检测到当前不在学习');
  // Brings the total to 60 + 100 + 20 = 180, the three minutes after which signing is allowed.
  await read(20);
  await expect(phone.alert).toBeHidden();
  await phone.screenshot('training/document');

  await phone.tap('课程介绍和学习人员');
  await phone.tap(phone.page.getByRole('tab', { name: '学习人员' }));
  await phone.screenshot('training/people');
  await phone.tap('收起');
  await phone.tap('签名');
  await sign(phone);
  await phone.expectText('已签名');
  await phone.settle();
  // Looks for this report among the others, since those on reading time are in the list too.
  // Without an assessment the signature already finishes the course.
  expect(backend.sent(REPORT)).toContainEqual({ ...ONLINE, signPic: course.signPic, studyStatus: 'FINISHED' });
});

test('a signed document leads to its assessment, which outlasts a refusal', async ({ signIn, backend }) => {
  const SUBMIT = '/api/appCourse/submitExamResultAndFinish';
  const course = byId(backend.use(courseState).courses, COURSE.document);
  // Set before the screen opens: with 180 seconds on the account the document can be signed at
  // once, and isExam with its questions makes an assessment follow.
  Object.assign(course, { studySumTime: 180, isExam: yesNo(true), examContent: assessmentQuestions });
  const phone = await signIn('driver');
  await phone.open('Material', PARAMS);
  await phone.tap('签名');
  await sign(phone);
  await phone.expectRoute('Assessment');
  await phone.settle();
  // Has no studyStatus, because the course is not finished until the assessment is done.
  expect(backend.sent(REPORT)).toContainEqual({ ...ONLINE, signPic: course.signPic });

  const relent = backend.faults.refuse(SUBMIT, '系统繁忙');
  await answerPaper(phone, FOUR_RIGHT);
  await phone.expectToast('系统繁忙');
  relent();
  // Sends again without choosing anything, so the score of 80 below comes from the answers kept
  // through the refusal.
  await phone.tap('提交');
  await phone.tap('确认');
  await phone.expectSent(SUBMIT, { ...ONLINE, userScore: 80, isPass: 'AUDIT_RESULT_PASS' });
  await phone.expectRoute('Material');
  await phone.expectText('已签名', '已评估');
});

test('a download that is no PDF fails, and the next opening recovers', async ({ signIn, backend }) => {
  const fileId = byId(backend.use(courseState).courses, COURSE.document).courseFile?.[0]?.fileId;
  const phone = await signIn('driver');
  // Replaces the first download only; the second opening gets the real file.
  await phone.page.route(`**/view/${fileId}*`, (route) => route.fulfill({ body: '<html>维护中</html>' }), { times: 1 });
  await phone.open('Material', PARAMS);
  await phone.expectText('下载结果不是有效PDF文件，header=<html>');
  await phone.back();
  await phone.settle();
  await phone.open('Material', PARAMS);
  await expect(phone.page.locator('canvas').first()).toBeVisible();
});

test('a course that did not load is neither reported nor signable', async ({ signIn, backend }) => {
  backend.faults.refuse('/api/appCourse/selectById');
  const phone = await signIn('driver');
  await phone.open('Material', PARAMS);
  await phone.settle();
  // Twice the ten seconds after which a loaded document reports, so a report would have shown up
  // by now.
  await phone.wait(20_000);
  await expect(phone.page.getByRole('button', { name: '签名', exact: true })).toBeDisabled();
  await phone.back();
  await phone.settle();
  expect(backend.sent(REPORT)).toEqual([]);
});

test('reading counts in full while answers are slow, and lost ones end neither signature nor assessment', async ({
  signIn,
  backend,
}) => {
  const course = byId(backend.use(courseState).courses, COURSE.document);
  // Leaves 20 seconds to go, which are just the two waits below.
  Object.assign(course, { studySumTime: 160, isExam: yesNo(true), examContent: assessmentQuestions });
  const phone = await signIn('driver');
  await phone.open('Material', PARAMS);
  await expect(phone.page.locator('canvas').first()).toBeVisible();
  // Holds back the answers while both waits pass. The total must still reach 160 + 10 + 10 = 180,
  // so neither stretch may be dropped.
  const answer = backend.faults.hang(REPORT);
  await phone.wait(10_000);
  await phone.wait(10_000);
  answer();
  await expect.poll(() => Number(course.studySumTime)).toBeGreaterThanOrEqual(180);

  // Only the answer to the signature is lost, and the app has to go on to the assessment all the
  // same.
  backend.faults.lose(REPORT);
  await phone.tap('签名');
  await sign(phone);
  await phone.expectRoute('Assessment');
  backend.faults.lose('/api/appCourse/submitExamResultAndFinish');
  await answerPaper(phone, FOUR_RIGHT);
  await phone.tap('确认');
  await phone.expectText('已签名', '已评估');
  // The lost answer must not make the app hand the assessment in a second time.
  expect(backend.sent('/api/appCourse/submitExamResultAndFinish')).toHaveLength(1);
});
