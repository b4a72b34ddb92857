/*
 * Drives the automatic jam photos on the navigation page: a confirmed question sends an insert
 * request, then the status is polled until the photos are there. The tests enter through the
 * drawer's tile, where progress shows as text, or through the more menu, where a clear screen
 * covers the page and toasts tell the outcome. Both entrances share one lock after an accepted
 * request. The later tests make sure the clear screen goes away when an alert, a missing position
 * or a refusal ends the request.
 */
import { LOCATION_OFF } from '@/platform/location/types';
import { reportState } from '../../devserver/features/navigation/reportState';
import { centres } from '../../devserver/fleet/sites';
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import {
  estimate,
  expectNavigationPage,
  expectSpoken,
  expectVoicePaused,
  orderId,
  startNavigation,
  tapMenuEntry,
  tapTile,
} from './steps';

const INSERT = '/api/App/trafficReport/insert';
const STATUS = '/api/App/trafficReport/selectImageStatus';
const STARTED = '堵车自动拍照开始！等待获取照片';
const OBTAINED = '照片获取成功，堵车自动取证完成';
const LOCKED = '请1分钟30秒后再操作';
const REPORT = {
  orderId,
  reportContent: '堵车',
  reportType: 'TRAFFIC_JAM',
  empId: 'driver01',
  reportSource: 'APP',
  carId: '沪DA1286',
  sourceType: 1,
};

const confirm = (phone: Phone) => phone.answerAlert('请确认需要堵车自动取证', '确认');

/**
 * Moves the clock on by ten seconds, one polling interval, then waits for the total of status
 * requests so far, not for the number of new ones.
 */
async function nextLook(phone: Phone, backend: Backend, count: number) {
  await phone.jump(10_000);
  await expect.poll(() => backend.sent(STATUS).length).toBe(count);
}

test('the drawer follows its own request, which locks the more menu out too', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await estimate(phone, 600);

  // An empty answer counts as a failure and sets no lock: once accept() restores the backend, a
  // second request goes through at once. The sheet is still open then, so its tile is tapped
  // without tapTile.
  const accept = backend.faults.empty(INSERT);
  await tapTile(phone, '堵车取证');
  await confirm(phone);
  await phone.expectText('堵车自动拍照失败！请1分钟30秒后重试或手动拍照上传');
  await phone.screenshot('navigation-drawer');
  accept();
  await phone.tap('堵车取证');
  await confirm(phone);
  await expectSpoken(phone, STARTED);
  // The position is that of the last estimate, 31.33 and 120.95, so the address is matched only by
  // its ending. The next test sends no estimate and gets the Shanghai centre instead.
  await phone.expectSent(INSERT, { ...REPORT, lat: 31.33, lon: 120.95, reportAddress: expect.stringMatching(/附近$/) });

  await nextLook(phone, backend, 1);
  await nextLook(phone, backend, 2);
  await phone.expectText(OBTAINED);
  await expectSpoken(phone, OBTAINED);

  await phone.back();
  await phone.settle();
  await tapMenuEntry(phone, '堵车取证');
  await phone.expectText(LOCKED);
  // Once the notice has had its time, the navigation page must be uncovered again. The count then
  // stays at 2, because the obtained photos ended the polling.
  await phone.jump(3850);
  await expectNavigationPage(phone);
  await nextLook(phone, backend, 2);
});

test('a request answered 20, 20, 30 is spoken over the paused voice, which returns', async ({ signIn, backend }) => {
  // The first two looks get 20, which keeps the polling going, and the third gets 30, which brings
  // the success message. Hence the three status requests at the end.
  backend.use(reportState).photoStates = [20, 20, 30];
  const phone = await signIn('driver');
  await startNavigation(phone);
  await tapMenuEntry(phone, '堵车取证');
  await confirm(phone);
  await phone.expectToast(STARTED);
  const { latitude: lat, longitude: lon, address } = centres.shanghai;
  await phone.expectSent(INSERT, { ...REPORT, lat, lon, reportAddress: address });
  await expectNavigationPage(phone);

  await phone.expectSent(STATUS, { actionId: 1 });
  await nextLook(phone, backend, 2);
  await expectVoicePaused(phone, false);
  await nextLook(phone, backend, 3);
  await phone.expectToast(OBTAINED);
  await expectVoicePaused(phone, true);
  // The guidance voice stays paused while the message is spoken and must be back ten seconds
  // later, or the driver would go on without guidance.
  await phone.wait(10_000);
  await expectVoicePaused(phone, false);
  expect(await phone.history('spoken')).toEqual([STARTED, OBTAINED]);
  expect(backend.sent(STATUS)).toHaveLength(3);

  await tapMenuEntry(phone, '堵车取证');
  await phone.expectToast(LOCKED);
  await phone.screenshot('navigation-more');
});

test('the clear screen leaves when another alert takes the place of its question', async ({ signIn }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  // The navigation page takes its own fix first.
  await phone.settle();
  await phone.wait(1000);
  await phone.settle();
  // The position goes before the entry is tapped, so the location alert comes up instead of the
  // confirmation question.
  await phone.control('setPosition', LOCATION_OFF);
  await tapMenuEntry(phone, '堵车取证');
  await phone.settle();
  await phone.wait(1000);
  await phone.answerAlert('请开启手机定位功能');
  await expectNavigationPage(phone);
});

test('the clear screen leaves when the confirmed request finds no position', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await phone.wait(1000);
  await tapMenuEntry(phone, '堵车取证');
  await phone.wait(1000);
  await phone.settle();
  // The screen's own first fix has expired by the time of the answer.
  await phone.control('setPosition', LOCATION_OFF);
  await phone.jump(6 * 60_000);
  await confirm(phone);
  await phone.answerAlert('请开启手机定位功能');
  await expectNavigationPage(phone);
  await phone.tap('在途服务');
  await expect(phone.page.getByTestId('on-way-sheet')).toBeVisible();
  // This test never calls estimate, so the sheet has no arrival time to show.
  await expect(phone.text(/预计时间/)).toBeHidden();
  await phone.screenshot('navigation-no-estimate');
  // The request ends at the missing position, before anything reaches the backend.
  expect(backend.sent(INSERT)).toEqual([]);
});

test('a lost look-up of the device bars no request', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  backend.faults.drop('/api/App/trafficReport/getGps');
  await startNavigation(phone);
  await tapMenuEntry(phone, '堵车取证');
  await confirm(phone);
  await phone.expectSent(INSERT, expect.objectContaining(REPORT));
});

test('an address that does not come holds the request up for eight seconds', async ({ signIn, backend }) => {
  const { latitude, longitude } = centres.shanghai;
  const phone = await signIn('driver', { at: { latitude, longitude } });
  await startNavigation(phone);
  await tapMenuEntry(phone, '堵车取证');
  await phone.wait(1000);
  await phone.settle();
  // Set only after the clear screen has settled, so that the address look-up held up here is the
  // one made for the confirmed request. After eight seconds the request goes out with its
  // coordinates and no address.
  backend.faults.hang('/v3/geocode/regeo');
  await confirm(phone);
  await phone.wait(8000);
  await phone.expectSent(INSERT, { ...REPORT, lat: latitude, lon: longitude });
});

test('the clear screen does not outstay its failure, nor a pushed page above it', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  const accept = backend.faults.refuse(INSERT);
  await tapMenuEntry(phone, '堵车取证');
  await confirm(phone);
  await phone.expectToast('堵车自动拍照失败，请稍后重试');
  // The refusal must have taken the clear screen off again, leaving no page over the navigation.
  expect((await phone.control('naviState')).pages).toEqual([]);

  accept();
  // The insert is left open while an opened notification pushes another page on top. When the
  // answer comes, closing the clear screen must not close that page, which is why the route is
  // checked before and after answer().
  const answer = backend.faults.hang(INSERT);
  await tapMenuEntry(phone, '堵车取证');
  await confirm(phone);
  await phone.control('push', { title: '违章提示', extras: {}, opened: true });
  await phone.wait(1000);
  await phone.expectRoute('ViolationQuery');
  answer();
  await phone.expectToast(STARTED);
  await phone.expectRoute('ViolationQuery');
  await phone.back();
  await expectNavigationPage(phone);
});
