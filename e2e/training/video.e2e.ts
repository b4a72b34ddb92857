/*
 * Tests a video course from the first playing to the passed assessment, along with pauses,
 * refusals, a file that does not play and reports that hang. The app keeps the study time and the
 * position in the phone's storage under CACHE and reports the time to the server under REPORT; the
 * tests compare the two. Two clocks are at work: the video runs in real time, so its progress is
 * polled for, while phone.wait moves the test's own clock.
 */
import { COURSE, courseState } from '../../devserver/features/training/state';
import { byId } from '../../devserver/framework/rows';
import { sign } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { ALL_RIGHT, answerPaper, THREE_RIGHT } from './answerPaper';

const REPORT = '/api/appCourse/updateInfoById';
/**
 * Names both the driver and the course, so it fits only a phone signed in as driver01.
 */
const CACHE = `STUDY_TIME_CACHE_driver01_${COURSE.video}`;
const PARAMS = { courseId: COURSE.video, type: 'headquarter', title: '安全驾驶微课' };
const ONLINE = { courseId: COURSE.video, studyMode: 'ONLINE' };

/**
 * A missing entry is read as the text 'null', which JSON.parse turns into null; callers can then
 * test for null or use ?. on it.
 */
const cached = async (phone: Phone) => JSON.parse((await phone.stored(CACHE)) ?? 'null');

/** A video runs by the machine's clock, not the test's, so it is played faster. */
async function play(phone: Phone, speed: number) {
  await phone.settle();
  // The length of the film appears on the page before the speed is set and 播放 is tapped.
  await expect(phone.text('00:30')).toBeVisible();
  await phone.page.locator('video').evaluate((video: HTMLVideoElement, rate) => {
    video.playbackRate = rate;
  }, speed);
  await phone.tap('播放');
}

test('a video is resumed, watched, signed and assessed', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Training');
  await phone.expectText('待学习（3）');
  await phone.tap('安全驾驶微课');
  await play(phone, 2);
  // While nothing is cached, Number(undefined) is NaN, which fails the comparison, so the poll
  // goes on. Three seconds give the second visit a position to resume from.
  await expect.poll(async () => Number((await cached(phone))?.videoPosition)).toBeGreaterThanOrEqual(3);
  await phone.back();
  await phone.settle();
  // Read after leaving has settled, so it is the final total, and the last report has to agree
  // with it.
  const left = await cached(phone);
  await phone.expectSent(REPORT, { ...ONLINE, studySumTime: left.studySumTime });
  const video = byId(backend.use(courseState).courses, COURSE.video).courseVideo?.[0] ?? '';
  const download = backend.requests.find(({ path }) => path.endsWith(`/view/${video}`));
  // The request for the film itself has to carry these headers, not just the API calls.
  expect(download?.headers).toMatchObject({ 'x-appid': 'radOrozurAdu', 'x-auth': expect.any(String) });

  // The number of reports so far is also the index of the next one: after 3 reports, index 3 is
  // the first of the second visit.
  const reports = backend.sent(REPORT).length;
  await phone.tap('安全驾驶微课');
  await expect(phone.page.locator('video')).toHaveJSProperty('currentTime', Number(left.videoPosition));
  await phone.screenshot('training/resumed');
  await play(phone, 2);
  // The total is stored as text. The plus sign makes it a number before 1 is added, so '9' leads
  // to '10' and not '91'.
  await expect
    .poll(() => backend.sent(REPORT)[reports])
    .toEqual({ ...ONLINE, studySumTime: `${+left.studySumTime + 1}` });
  // Moves close to the end of the 30 seconds and back to normal speed, so the last 3.5 seconds run
  // out and the signature is asked for.
  await phone.page.locator('video').evaluate((video: HTMLVideoElement) => {
    Object.assign(video, { playbackRate: 1, currentTime: 26.5 });
  });

  await sign(phone);
  await phone.expectRoute('Assessment');
  await phone.expectSent(REPORT, { ...ONLINE, signPic: expect.any(String) });
  // Scores 60 and fails, which is what offers 再看一次.
  await answerPaper(phone, THREE_RIGHT);
  await phone.tap('再看一次');
  await phone.expectRoute('TrainingDetail');
  // The signature is in already, so the assessment opens again without another one.
  await phone.tap('学习评估');
  await phone.expectRoute('Assessment');
  await answerPaper(phone, ALL_RIGHT);
  const result = { ...ONLINE, userScore: 100, isPass: 'AUDIT_RESULT_PASS' };
  await phone.expectSent('/api/appCourse/submitExamResultAndFinish', result);
  await phone.tap('确认');
  await phone.expectText('已签名', '已评估');
  await phone.expectSent(REPORT, ONLINE);
  // Once the course is done, the progress kept on the phone has to be gone.
  expect(await cached(phone)).toBeNull();
  await phone.screenshot('training/assessed');
  await phone.back();
  await phone.expectRoute('Training');
});

test('a video that the system pauses says so and earns no time', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TrainingDetail', PARAMS);
  await play(phone, 1);
  await expect.poll(() => cached(phone)).not.toBeNull();
  // Pauses the element directly and not by the app's button, so the app learns of it only from the
  // video.
  await phone.page.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
  await expect(phone.button('播放')).toBeVisible();
  await phone.settle();
  // Progress and number of reports are taken together, after things have settled, to be compared
  // with the same pair 30 seconds later.
  const [before, reports] = [await cached(phone), backend.sent(REPORT).length];
  await phone.wait(30_000);
  await phone.settle();
  expect([await cached(phone), backend.sent(REPORT).length]).toEqual([before, reports]);
  await phone.tap('播放');
  await expect.poll(() => cached(phone)).not.toEqual(before);
});

test('a refused signature keeps the progress, so the signature is asked for again', async ({ signIn, backend }) => {
  // Position 27 of 30 is so near the end that the signature is asked for without 播放 being tapped.
  const storage = { [CACHE]: JSON.stringify({ studySumTime: '9', videoPosition: '27' }) };
  const phone = await signIn('driver', { storage });
  backend.faults.refuse(REPORT, '课程已下架');
  await phone.firstRoute();
  await phone.control('navigate', 'TrainingDetail', PARAMS);
  await sign(phone);
  await phone.expectToast('课程已下架');
  await phone.expectRoute('WriteName');
  // The time has gone from 9 to 10 and the position to the end, although the server refused the
  // report.
  expect(await cached(phone)).toMatchObject({ studySumTime: '10', videoPosition: '30' });

  await phone.back();
  // Going back counts one more second and leads to the signature again, because the course is
  // still unsigned.
  await expect.poll(() => cached(phone)).toMatchObject({ studySumTime: '11' });
  await phone.expectRoute('WriteName');
});

test('a video that cannot be loaded raises an alert and counts nothing', async ({ signIn, backend }) => {
  const { courses } = backend.use(courseState);
  // Gives the course the file ids of the document in place of a film, so the player gets something
  // it cannot play. Done before the sign-in, on the live rows.
  byId(courses, COURSE.video).courseVideo = byId(courses, COURSE.document).courseFile?.map(({ fileId }) => fileId);
  const phone = await signIn('driver');
  await phone.open('TrainingDetail', PARAMS);
  await phone.answerAlert('亲，播放错误啦！');
  await phone.wait(3000);
  await phone.settle();
  expect(backend.sent(REPORT)).toEqual([]);
});

test('reports that hang do not pile up, and the latest total follows them', async ({ signIn, backend }) => {
  // Set before the screen opens, so the very first report is already left without an answer.
  const answer = backend.faults.hang(REPORT);
  const phone = await signIn('driver');
  await phone.open('TrainingDetail', PARAMS);
  await play(phone, 1);
  await expect.poll(async () => Number((await cached(phone))?.studySumTime)).toBeGreaterThanOrEqual(4);
  await phone.back();
  await phone.settle();
  answer();
  await phone.expectSent(REPORT, { ...ONLINE, studySumTime: (await cached(phone)).studySumTime });
  // One report that hung and one with the latest total; the seconds in between must not have sent
  // any of their own.
  expect(backend.sent(REPORT)).toHaveLength(2);
});
