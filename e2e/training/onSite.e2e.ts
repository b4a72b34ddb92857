/*
 * Covers training held at a meeting: the driver scans the code shown there, adds a photo of
 * himself and a signature, and rates the meeting afterwards. scan begins on a screen that offers
 * 扫码签到 and ends on CheckIn; rate waits for TrainingCommit and leaves the sending to its caller.
 * Since the check-in is stored by the dev server, scanning the same code once more leads to a
 * different result.
 */
import { checkInCode, courseState, MEETING } from '../../devserver/features/training/state';
import { byId } from '../../devserver/framework/rows';
import { sign } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

async function scan(phone: Phone, code: string) {
  await phone.tap('扫码签到');
  await phone.control('showQrCode', code);
  await phone.expectRoute('CheckIn');
  // Takes the code away again once it has been read, so it is not left in front of the camera.
  await phone.control('showNothing');
  await phone.settle();
}

async function rate(phone: Phone, stars: number[]) {
  await phone.expectRoute('TrainingCommit');
  for (const [position, count] of stars.entries()) {
    // Checked before every answer, so the button must stay disabled until the last question has
    // its stars.
    await expect(phone.page.getByRole('button', { name: '提交评价' })).toBeDisabled();
    await phone.tap(phone.page.getByTestId(`question-${position + 1}`).getByLabel(`${count}星`));
  }
}

test('a driver checks in at a meeting and evaluates it', async ({ signIn, backend }) => {
  const code = checkInCode(byId(backend.use(courseState).meetings, MEETING.today));
  const phone = await signIn('driver');
  await phone.open('Training');
  await scan(phone, code);
  // Sent without a photo on purpose, to see the demand for one.
  await phone.tap('提交');
  await phone.expectText('请上传会场学习自拍照');
  await phone.tap('添加照片');
  await phone.pick('拍照');
  // The preview shows that the photo has been taken over, which the second attempt needs.
  await expect(phone.page.getByRole('button', { name: '查看' })).toBeVisible();
  await phone.tap('提交');
  await sign(phone);
  await phone.expectRoute('Training');
  await phone.expectSent('/api/appCourse/updateInfoById', {
    zoneCourseId: `${MEETING.today}`,
    signPic: expect.any(String),
    studyPic: [expect.any(String)],
    studyMode: 'OFFLINE',
    studyStatus: 'FINISHED',
  });

  const waiting = phone.page.getByRole('button', { name: '去评价', exact: true });
  // Two meetings wait for a rating, and one must be left after this test has rated the first.
  await expect(waiting).toHaveCount(2);
  await phone.screenshot('training/onSite');
  await phone.tap(waiting.first());
  // A star is worth five points, so these give 5, 10, 15 and 20, together 50. Four different
  // values also show that each question ends up in its own field.
  await rate(phone, [1, 2, 3, 4]);
  await phone.fill('请输入您的建议...', '案例很实用');
  await phone.screenshot('training/evaluation');
  await phone.tap('提交评价');
  await phone.expectSent('/api/appCourse/updateEvaluate', {
    courseInfoId: MEETING.today,
    adviceRemark: '案例很实用',
    satisfactionNum: 5,
    effectiveNum: 10,
    specialNum: 15,
    understandNum: 20,
    scoreNum: 50,
  });
  await phone.expectRoute('Training');
  await expect(waiting).toHaveCount(1);

  // The second scan finds the driver checked in already and offers nothing to send.
  await scan(phone, code);
  await expect(phone.page.getByRole('button', { name: '已签到' })).toBeDisabled();
  await phone.screenshot('training/checkedIn');
  await phone.tap('返回');
  await phone.expectRoute('Training');
});

test('an evaluation begun on the home screen takes its prompt away', async ({ signIn }) => {
  const phone = await signIn('driver');
  // Starts from the prompt on the home screen, so sending must lead back there and not to the
  // training list.
  await phone.tap('去评价');
  await rate(phone, [5, 5, 5, 5]);
  await phone.tap('提交评价');
  await phone.expectRoute('Home');
  await expect(phone.text('去评价')).toBeHidden();
});
