/*
 * Covers reports whose sending is disturbed: the driver leaves the form early, the answer gets
 * lost, or the address service refuses. Each test breaks one backend path, acts as the driver, and
 * then compares what reportState has stored with what the driver was told.
 */
import { reportState } from '../../devserver/features/navigation/reportState';
import { centres } from '../../devserver/fleet/sites';
import { expect, test } from '../support/test';
import { askForPhotos, expectNavigationPage, fillEvent, orderId, startNavigation, tapMenuEntry } from './steps';

test('an event goes out with its photos, though he goes back while his position is sought', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: orderId });
  await fillEvent(phone);
  const { latitude, longitude } = centres.hefei;
  await phone.control('setPosition', { latitude, longitude });
  // Six minutes make the earlier position too old, so the upload has to seek a new one and its
  // address. That look-up hangs, which gives the driver time to go back before the event is sent.
  await phone.jump(6 * 60_000);
  const findAddress = backend.faults.hang('/v3/geocode/regeo');
  await phone.tap('上传');
  await phone.settle();
  expect(backend.sent('/api/App/eventReport/insert')).toEqual([]);
  await phone.back();
  await phone.expectRoute('TaskDetail');
  findAddress();
  await phone.expectToast('上报成功');
  await phone.expectRoute('TaskDetail');
  expect(backend.use(reportState).events).toMatchObject([{ reportImageList: [expect.any(String)] }]);
});

test('he is asked before a second request for jam photos, and may leave it at the first', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  // The request reaches the backend and is stored, but its answer is lost. The app can't tell
  // whether it arrived, so it has to ask before it sends another.
  const end = backend.faults.lose('/api/App/trafficReport/insert', 504);
  await askForPhotos(phone);
  await phone.expectToast('堵车自动拍照失败，请稍后重试');
  end();
  // Cancelling sends nothing and keeps the question for the next attempt, while confirming sends.
  // With the lost first request that makes two stored requests, not three.
  for (const answer of ['取消', '确定']) {
    await askForPhotos(phone);
    await phone.answerAlert('仍然提交？', answer);
    await expectNavigationPage(phone);
  }
  await phone.expectToast('堵车自动拍照开始！等待获取照片');
  await tapMenuEntry(phone, '堵车取证');
  await phone.expectToast('请1分钟30秒后再操作');
  expect(backend.use(reportState).photoRequests).toHaveLength(2);
});

test('an event is reported without an address while the address service is over quota', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // Stays in force to the end of the test, so the event has to go out with its coordinates alone.
  backend.faults.refuse('/v3/geocode/regeo');
  const { latitude, longitude } = centres.hefei;
  await phone.control('setPosition', { latitude, longitude });
  await phone.jump(6 * 60_000);
  await phone.open('TaskDetail', { id: orderId });
  await fillEvent(phone);
  await phone.tap('上传');
  await phone.expectToast('上报成功');
  expect(backend.use(reportState).events).toMatchObject([{ lat: latitude, lon: longitude }]);
});
