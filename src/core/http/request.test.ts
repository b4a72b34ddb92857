/*
 * Runs the request layer end to end against a faked `fetch` and fake timers, and checks where a
 * call goes, what travels with it, what comes back and what the user sees. Before each test a
 * token is stored, since headers and the sign-out checks depend on it. A test starts its call
 * first and moves the clock afterwards, because the pause, the time limits and the upload turns
 * all hang on timers. The toast and the return to the sign-in are mocks, so their calls show what
 * would have disturbed the user.
 */
import { AppState } from 'react-native';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { toast } from '@/platform/toast';
import { type FakeAnswer, fakeFetch } from '@/testing/fakeFetch';
import { getSystemInfo } from '../api/versions';
import { sleep } from '../async/sleep';
import { resetTo } from '../navigation/root';
import { watchForFailedCalls } from '../send/unansweredSends';
import { endSession } from '../store/session';
import { get, postForm, postJson } from './endpoints';
import { tulvFetch } from './envelope';
import { renderUri } from './files';
import { resolveBaseUrl } from './hosts';
import { type RequestOptions, request } from './request';

jest.mock('@/platform/toast', () => ({ toast: { failedCall: jest.fn() } }));
// With an empty `navigationHolder`, `isNavigatingToSignIn` starts out falsy, so an answer for a
// user who has left does not reach `heed`.
jest.mock('../navigation/root', () => ({ navigationHolder: {}, resetTo: jest.fn() }));

const base = settings.APP_BASE_API;
const OK = { body: { code: 1 } };

async function settle<T>(call: Promise<T>) {
  // The timers must run before the await: the call sits in its 300 ms pause, which no real clock
  // ends here.
  await jest.runAllTimersAsync();
  return call;
}

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.set('token', 'secret');
});

test.each([
  ['/api/micro/station/list', '/tms/rtk-micro-station'],
  ['/api/micro/district/getProvinceCityTree', '/tms/basicData/rtk-micro-district'],
  ['/api/checkVehicle/selectPage', '/tms/mobile'],
  ['/api/carCheckConfig/getCarCheckItems', '/tms/taskMonitor'],
  ['api/App/trafficReport/getGps', '/tms/mobile'],
  ['/api/carCostApply/selectPage', '/tms/basicData'],
])('%s goes to %s', (path, service) => {
  // A stored text that is not JSON counts as no list, so the built-in routes decide. A path
  // without its leading slash is routed too.
  expect(resolveBaseUrl(path, 'driver', 'not JSON')).toBe(base + service);
});

test('a stored host list wins, by identity; a single entry takes every path', () => {
  const list = JSON.stringify([{ label: 'api/fine', urlDriver: 'http://d', urlService: 'http://s' }]);
  expect(resolveBaseUrl('/api/fine/x', 'service', list)).toBe('http://s');
  // An identity that is not known yet takes the driver's host.
  expect(resolveBaseUrl('/api/fine/x', '', list)).toBe('http://d');
  // No label matches this path, so it falls back to the built-in route instead of failing.
  expect(resolveBaseUrl('/api/access/x', '', list)).toBe(`${base}/gateway`);
  expect(resolveBaseUrl('/api/access/x', '', '{"url":"http://local"}')).toBe('http://local');
});

test('in the background, where no timer runs, a call leaves at once', async () => {
  const state = jest.replaceProperty(AppState, 'currentState', 'background');
  const sent = fakeFetch(() => OK);
  // Awaited without moving the clock: if the call paused here, the test would hang.
  await request('/api/fine/x');
  expect(sent).toHaveLength(1);
  state.restore();
});

test('a JSON call leaves after 300 ms, with the stored token over the caller’s', async () => {
  const sent = fakeFetch(() => OK);
  const call = postJson<{ id: number }>('/api/fine/x', { headers: { 'x-auth': 'mine' } })({ id: 7 });
  // One millisecond short of the pause, nothing may have left.
  await jest.advanceTimersByTimeAsync(299);
  expect(sent).toEqual([]);
  await settle(call);
  expect(sent).toMatchObject([
    {
      url: `${base}/tms/mobile/api/fine/x`,
      method: 'POST',
      body: '{"id":7}',
      headers: { 'Content-Type': 'application/json', 'x-appid': 'radOrozurAdu', 'x-auth': 'secret' },
    },
  ]);
});

test('a form leaves the content type to the client, and values cannot change an address', async () => {
  const sent = fakeFetch(() => OK);
  // A list in a form becomes one text, here `1,2`, through `String(value)`.
  await settle(postForm<{ codes: number[] }>('/api/x')({ codes: [1, 2] }));
  await settle(get<{ name: string; unset?: string }>('/api/x?a=1')({ name: 'a&b#c', unset: undefined }));
  expect(sent[0]?.body).toBeInstanceOf(FormData);
  expect(sent[0]?.headers).not.toHaveProperty('Content-Type');
  // The address has a `?` already, so the name is joined with `&`. Encoding keeps the `&` and `#`
  // of the value from starting a new parameter or a fragment, and the undefined field is left out.
  expect(sent[1]).toMatchObject({ url: `${base}/tms/basicData/api/x?a=1&name=a%26b%23c`, body: undefined });
  // The slash is encoded as well, so `../` stays part of the name and does not climb the path.
  expect(renderUri('../a?b', 'driver')).toMatch(/\/view\/\.\.%2Fa%3Fb\?viewType=2$/);
});

/**
 * The server may send code -1 itself, as in the second row below; only `transportFailure` tells
 * the two apart.
 */
const UNREADABLE = { code: -1, message: '服务异常，请检查网络或稍后重试', transportFailure: 'unreadable' };

// Code 0 does not name a failure, so with status 500 the message is shown as a warning and the
// result is undefined. An unreadable body ends the call before its status is looked at, hence no
// return to the sign-in for the 401. A list has no code and passes as it is. The last path is a
// silent one: even -2 neither shows nor signs out.
test.each<[string, FakeAnswer, unknown, 'info' | 'warning' | null]>([
  ['/api/x', { body: { code: 9, message: '不行' } }, { code: 9, message: '不行' }, 'info'],
  ['/api/x', { body: { code: -1, message: '不行' } }, { code: -1, message: '不行' }, 'info'],
  ['/api/x', { body: { code: 0, message: '出错' }, status: 500 }, undefined, 'warning'],
  ['/api/x', { body: '<html>', status: 401 }, UNREADABLE, 'warning'],
  ['/api/x', { body: 'null' }, UNREADABLE, 'warning'],
  ['/api/x', { body: [{ id: 1 }] }, [{ id: 1 }], null],
  ['/api/version/getSystemInfo', { body: { code: -2, message: '过期' } }, { code: -2, message: '过期' }, null],
])('%s answered %j', async (path, answer, result, shown) => {
  fakeFetch(() => answer);
  const hasCallFailed = watchForFailedCalls();
  expect(await settle(request(path))).toEqual(result);
  // The silent path counts as failed too, since the failure is noted before `heed` decides what to
  // show.
  expect(hasCallFailed()).toBe(!Array.isArray(result));
  expect(jest.mocked(toast.failedCall).mock.calls.map(([kind]) => kind)).toEqual(shown ? [shown] : []);
  expect(resetTo).not.toHaveBeenCalled();
});

test('a lost connection is shown, kept quiet or kept bare, as the caller asks', async () => {
  fakeFetch(() => Promise.reject(new Error('fetch failed: Software caused connection abort')));
  const failure = { code: -1, message: '网络请求失败，请检查网络后重试', transportFailure: 'connection' };
  expect(await settle(request('/api/x', { silentError: true }))).toEqual({ code: -1, transportFailure: 'connection' });
  expect(await settle(request('/api/x', { showErrorToast: false }))).toEqual(failure);
  expect(toast.failedCall).not.toHaveBeenCalled();
  await settle(request('/api/x'));
  expect(toast.failedCall).toHaveBeenCalledWith('warning', failure.message, 2);
});

/**
 * Leaves only the time limit or an abort to end a call.
 */
const never = () => new Promise<never>(() => {});

function formOf(bytes: number) {
  const form = new FormData();
  form.append('file', new Blob([new Uint8Array(bytes)]));
  return form;
}

// An ordinary call has its 300 ms pause plus a limit of 30,000 ms. An upload has no pause, but its
// limit grows with its size: 60,000 + 2,000,000 / 20 = 160,000 ms. In the second row the headers
// arrive and the body does not, so reading must fall under the same limit.
test.each<[string, RequestOptions, () => Promise<Response>, number]>([
  ['a call that is never answered', {}, never, 30_300],
  ['a body that never ends', {}, async () => Object.assign(new Response(), { text: never }), 30_300],
  ['an upload of 2 MB', { upload: formOf(2_000_000) }, never, 160_000],
])('%s times out, is aborted and is not repeated', async (_, options, answer, limit) => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  const ended = jest.fn();
  void request('/api/x', options).then(ended);
  await jest.advanceTimersByTimeAsync(limit - 1);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith({ code: -1, message: '请求超时，请稍后重试', transportFailure: 'timeout' });
  expect(toast.failedCall).toHaveBeenCalledWith('warning', '请求超时，请稍后重试', 2);
  // A single entry proves that nothing was sent again, and `true` that the request was really
  // given up.
  expect(fetch.mock.calls.map(([, init]) => init?.signal?.aborted)).toEqual([true]);
});

test('two photos and a video go out at a time, and the time limit of the others begins when they do', async () => {
  const sent = fakeFetch(never);
  const calls = [1, 1, 1, 3_000_000, 3_000_000].map((bytes) => request('/api/x', { upload: formOf(bytes) }));
  void request('/api/small');
  await jest.advanceTimersByTimeAsync(300);
  // Two of the three photos, one of the two videos, and the plain call, which waits for no turn.
  expect(sent).toHaveLength(4);
  await jest.advanceTimersByTimeAsync(60_000);
  // A photo of one byte may take 60,001 ms. The first two have run out by now and the third has
  // left, while the video still has time up to 210,000 ms.
  expect(sent).toHaveLength(5);
  const ended = jest.fn();
  void calls[2]?.then(ended);
  await jest.advanceTimersByTimeAsync(59_000);
  // At 119,300 ms the third photo would long be over if its limit had begun with the call; it
  // began near 60,001 and ends near 120,002.
  expect(ended).not.toHaveBeenCalled();
  await settle(Promise.all(calls));
  expect(sent).toHaveLength(6);
});

test('only the caller’s own signal makes a cancel', async () => {
  fakeFetch(never);
  const stopper = new AbortController();
  const call = request('/api/x', { signal: stopper.signal });
  // Past the pause, so the abort meets a request under way.
  await jest.advanceTimersByTimeAsync(1000);
  stopper.abort();
  expect(await call).toEqual({ code: -1, message: '操作已取消', transportFailure: 'cancelled' });
});

test('a user who has left sends nothing more, and his late answers neither show nor end the next sign-in', async () => {
  const sent = fakeFetch(async ({ url }) => {
    await (url.endsWith('lost') ? never() : sleep(5000));
    return { body: { code: -2, message: '登录已过期' } };
  });
  const calls = [request('/api/late'), request('/api/lost')];
  await jest.advanceTimersByTimeAsync(300);
  // Made by the old user but still in its pause when the session ends; the check just before
  // sending stops it.
  calls.push(request('/api/unsent'));
  endSession();
  await settle(Promise.all(calls));
  expect(sent).toHaveLength(2);
  for (const disturbance of [toast.failedCall, resetTo]) expect(disturbance).not.toHaveBeenCalled();
  // Code -2 would otherwise sign out, and so remove the token of whoever signs in next.
  expect(await storage.get('token')).toBe('secret');
});

test('a success that comes after its user has left is no answer', async () => {
  fakeFetch(() => sleep(5000).then(() => OK));
  const call = request('/api/late');
  await jest.advanceTimersByTimeAsync(300);
  endSession();
  // Without a message, since nobody is left to read it.
  expect(await settle(call)).toEqual({ code: -1, transportFailure: 'cancelled' });
});

test('the maintenance window still arrives when a stale token ends the sign-in at start', async () => {
  fakeFetch(() => OK);
  const call = getSystemInfo();
  // The session ends during the pause. A call without `outlivesSignIn` would be cancelled there
  // and give code -1.
  endSession();
  expect(await settle(call)).toEqual(OK.body);
});

test('calls that learn together of an ended sign-in sign out once, and a later one does so again', async () => {
  fakeFetch(() => sleep(50).then(() => ({ body: { code: -2, message: '登录已过期' } })));
  await settle(Promise.all([request('/api/x'), request('/api/y')]));
  // Both complaints are shown, but they share one return to the sign-in.
  expect(toast.failedCall).toHaveBeenCalledTimes(2);
  expect(resetTo).toHaveBeenCalledTimes(1);
  // Only the token goes; the identity can still be read for the next sign-in.
  expect([await storage.get('token'), await storage.get('identity')]).toEqual([null, 'driver']);
  await settle(request('/api/x'));
  expect(resetTo).toHaveBeenCalledTimes(2);
});

test('status 401 returns to the sign-in and leaves storage alone', async () => {
  fakeFetch(() => ({ body: {}, status: 401 }));
  // An empty record names no failure, so the status decides: no envelope is given, and the token
  // stays.
  expect(await settle(request('/api/x'))).toBeUndefined();
  expect(resetTo).toHaveBeenCalledWith('SignIn');
  expect(await storage.get('token')).toBe('secret');
});

test('tulvFetch rejects every answer but code 1', async () => {
  // Stricter than `request`, which does not take code 0 for a failure.
  await expect(tulvFetch(async () => ({ code: 0 }))).rejects.toMatchObject({
    code: 0,
    message: '业务处理失败(code:0)',
  });
  // `request` gives undefined for a bad status without a failure code, so this case does occur.
  await expect(tulvFetch(async () => undefined)).rejects.toThrow('result is a undefined!');
});
