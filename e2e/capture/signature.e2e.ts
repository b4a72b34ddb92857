/*
 * Tests the signature screen in two uses: finishing an online course and confirming a refuelling.
 * Signing uploads the picture first, and the report or confirmation then carries the id of the
 * stored file. The tests cover repeated presses, both shortly after a submission and while an
 * upload is still running.
 */
import { drivers } from '../../devserver/fleet/people';
import { expect, test } from '../support/test';
import { sign } from './steps';

const UPLOAD = '/api/fileSystem/upload/single';
const REPORT = '/api/appCourse/updateInfoById';

test('a refused study report keeps the study time, and the next signature finishes', async ({ signIn, backend }) => {
  // The key joins the employee id and the course id, so 16 has to agree with the courseId below.
  const cacheKey = `STUDY_TIME_CACHE_${drivers[0].empId}_16`;
  const watched = JSON.stringify({ studySumTime: '300', videoPosition: '300' });
  const phone = await signIn('driver', { storage: { [cacheKey]: watched } });
  const course = { courseId: 16, studyMode: 'ONLINE' } as const;
  await phone.open('WriteName', { actionType: 'triaining', ...course, studyStatus: 'FINISHED', isExam: true });
  await phone.tap('确定');
  await phone.expectToast('请签名');

  const recover = backend.faults.refuse(REPORT, '课程已下架');
  // With the clock standing still, the presses below fall within the waiting time however slowly
  // the test runs.
  await phone.withClockStopped(async () => {
    await sign(phone);
    await phone.screenshot('capture/signed');
    await phone.expectToast('课程已下架');
    // Compared as the raw string: a refused report must leave the stored progress untouched.
    expect(await phone.stored(cacheKey)).toBe(watched);
    recover();

    // Each of these comes too soon after the one before, although the last is long after the first.
    for (let press = 0; press < 3; press += 1) {
      await phone.tap('确定');
      await phone.expectToast('请稍后再试');
    }
  });
  await phone.settle();
  // The three early presses were turned away before they could upload anything.
  expect(backend.sent(UPLOAD)).toHaveLength(1);

  // Moves past the waiting time, so the next press counts.
  await phone.jump(5000);
  await phone.tap('确定');
  await phone.expectRoute('Home');
  await phone.expectSent(REPORT, { ...course, signPic: expect.any(String) });
  // Only the accepted report sets the stored progress back to zero.
  expect(JSON.parse((await phone.stored(cacheKey)) ?? '')).toMatchObject({ studySumTime: '0', videoPosition: '0' });
});

test('a refuelling is confirmed with the signature as a PNG, and a slow upload is not repeated', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn();
  // An answer without content must still count as a confirmation.
  backend.faults.empty('/api/App/updateDriverConfirm');
  await phone.open('WriteName', { driverAlterCarId: null });
  const release = backend.faults.hang(UPLOAD);
  await sign(phone);
  // Waits until the upload is really under way, as the clock may only be moved after that.
  await expect.poll(() => backend.sent(UPLOAD)).toHaveLength(1);
  // The waiting time is over now, so only the upload still running can keep the second press from
  // starting another.
  await phone.jump(5000);
  await phone.tap('确定');
  release();

  await phone.expectRoute('Home');
  expect(backend.sent(UPLOAD)).toHaveLength(1);
  await phone.settle();
  expect(backend.sent('/api/App/selectDriverCarCostApplyAppList'), 'no list is open to be reloaded').toEqual([]);
  const [confirmation] = backend.sent('/api/App/updateDriverConfirm');
  expect(confirmation).toEqual({ confirmerAnnex: expect.any(String), driverAlterCarId: null });
  // Finds the stored file by the id the confirmation carried, which ties the two requests
  // together.
  const file = backend.files.get(Object(confirmation).confirmerAnnex);
  expect(file).toMatchObject({ name: expect.stringMatching(/^Caches\d{13}\.jpg$/), type: 'image/jpg' });
  // Every PNG file has these letters as its second to fourth byte, so this checks the content and
  // not the name.
  expect(Buffer.from(file?.read() ?? '').toString('latin1', 1, 4)).toBe('PNG');
});
