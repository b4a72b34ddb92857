/*
 * Tests the clock-in machine without a screen: the location requests and alerts are mocked, the
 * clock is faked, and `setUp` supplies the source and the position. The tests hold the machine to
 * its order of events: one punch at a time, no punch after a failed location check, and a sensible
 * status after a refusal. After closing, only the toast of an accepted punch may still appear.
 */
import { showAlert, showDetailAlert } from '@/core/alerts';
import type { Answer } from '@/core/http/envelope';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { toast } from '@/platform/toast';
import { selectCurrentLimitingLocation, selectLocation } from './api';
import { ClockInMachine } from './ClockInMachine';
import type { ClockInSource, PunchOutcome } from './ClockInSource';
import type { FenceCheckResult } from './types';

jest.mock('./api');
jest.mock('@/core/alerts');

const FIX: LocationFix = {
  latitude: 31,
  longitude: 121,
  address: '',
  province: '',
  city: '',
  errorCode: 0,
  errorInfo: '',
};
/**
 * The key is 1 for both answers, so the icon's name alone tells inside from outside.
 */
const fence = (name: string) => ({ code: 1, data: { reminderIconEnum: { key: 1, name, value: '' } } });
const INSIDE = fence('SUCCESS_ICON');
const OUTSIDE = fence('FAIL_ICON');
/**
 * Moves the clock by nothing but lets waiting promise callbacks run, which brings the machine to
 * its next open request.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * Lets a test settle a promise by hand and look at the machine while the call is still open.
 */
function deferred<Value>() {
  // The promise constructor runs its callback at once, so the empty function is replaced before
  // `resolve` is returned.
  let resolve: (value: Value) => void = () => {};
  const promise = new Promise<Value>((settleWith) => {
    resolve = settleWith;
  });
  return { promise, resolve };
}

/**
 * The punch stays open until `answerPunch` is called. The machine asks for its source through a
 * function, so a test can alter the source after the opening.
 */
function setUp(businessType = 'IN_BUSINESS') {
  const outcome = deferred<PunchOutcome>();
  const locate = jest.fn(async (): Promise<LocationFix | undefined> => FIX);
  const source = {
    businessType,
    site: {},
    forceQRScan: false,
    watchesFence: true,
    sendsAddress: false,
    lookUp: async () => ({}),
    onLookUpRefused: jest.fn(),
    punch: jest.fn(() => outcome.promise),
    close: jest.fn(),
  } satisfies ClockInSource;
  const machine = new ClockInMachine(() => source, locate);
  return { machine, source, locate, answerPunch: outcome.resolve, status: () => machine.state.get().status };
}

const alerts = () => jest.mocked(showAlert).mock.calls.map(([text]) => text);

beforeEach(() => {
  jest.useFakeTimers();
  // Resetting also drops the mocks' answers, so the inside answer has to be set after it.
  jest.resetAllMocks();
  jest.mocked(selectLocation).mockResolvedValue(INSIDE);
});

test.each(['IN_BUSINESS', 'BRANCH_BUSINESS'])('nothing re-arms the button during a punch of %s', async (kind) => {
  const { machine, source, answerPunch, status } = setUp(kind);
  jest.mocked(selectCurrentLimitingLocation).mockResolvedValue(INSIDE);
  await machine.open();
  void machine.onPress();
  await settle();
  // A range check, a second opening and a second press all fall within the open punch; none may
  // move the status away from clocking.
  await machine.requestLimitingLocation();
  await machine.open();
  await machine.onPress();
  expect(status()).toBe('clocking');

  answerPunch({ accepted: true });
  await settle();
  await machine.requestLimitingLocation();
  expect(status()).toBe('success');
  // The drawer closes two seconds after the success. One punch in the count shows that the second
  // press sent nothing.
  await jest.advanceTimersByTimeAsync(2000);
  expect([source.punch.mock.calls.length, source.close.mock.calls.length]).toEqual([1, 1]);
});

// Each row holds the answer, the alert at the opening and the alert at the press. Code 1 without
// data is still a failed check, and its message is withheld because it speaks of success; a
// refusal's own message is shown. The press uses one fixed text for all three.
test.each<[Answer<FenceCheckResult>, string, string]>([
  [{ code: 1, message: '操作成功' }, '位置检查失败', '位置验证失败，请检查网络连接后重试'],
  [{ code: -1, message: '站点已停用' }, '站点已停用', '位置验证失败，请检查网络连接后重试'],
  [undefined, '位置检查失败', '位置验证失败，请检查网络连接后重试'],
])('a location check answered %j lets no punch through', async (answer, atOpening, atPress) => {
  const { machine, source, status } = setUp();
  jest.mocked(selectLocation).mockResolvedValue(answer);
  await machine.open();
  await machine.onPress();
  expect([status(), ...alerts()]).toEqual(['out_of_range', atOpening, atPress]);
  expect(source.punch).not.toHaveBeenCalled();
});

test('a scan that overtakes the first check and is refused ends in the result of that check', async () => {
  const { machine, answerPunch, status } = setUp();
  const check = deferred<Answer<FenceCheckResult>>();
  jest.mocked(selectLocation).mockReturnValue(check.promise);
  void machine.open();
  await settle();
  // The press starts while the status is still positioning. Its scan time spares it a location
  // check of its own, so the pending check belongs to the opening, and its answer replaces the
  // status to which the refusal returns.
  const press = machine.onPress('2026-06-15 10:00:00');
  check.resolve(OUTSIDE);
  await settle();
  answerPunch({ accepted: false });
  await press;
  expect(status()).toBe('out_of_range');
});

test('a press without a position brings a forced scanner back, which waits to be asked', async () => {
  const { machine, source, locate } = setUp();
  await machine.open();
  Object.assign(source, { forceQRScan: true });
  // A latitude of 0 counts as no position. The positioning raises the first alert and the refused
  // press the second.
  locate.mockResolvedValue({ ...FIX, latitude: 0 });
  await machine.onPress('2026-06-15 10:00:00');
  expect(machine.state.get()).toMatchObject({ status: 'ready_to_clock', scanMode: true, scanPaused: true });
  expect(alerts()).toEqual(['当前经纬度获取失败，请检查手机定位是否开启', '当前定位信息获取失败，请退出重试！']);
});

// The opening gives the first alert; the press gives two, one from its positioning and one from
// its refusal.
test('each alert about a missing position says that location is switched off', async () => {
  const { machine, locate } = setUp();
  locate.mockRejectedValue({ code: 12, message: '' });
  await machine.open();
  await machine.onPress();
  expect(jest.mocked(showDetailAlert).mock.calls.map((texts) => texts.slice(0, 2))).toEqual([
    ['定位失败，请重试', '请开启手机定位功能'],
    ['定位失败，请重试', '请开启手机定位功能'],
    ['当前定位信息获取失败，请退出重试！', '请开启手机定位功能'],
  ]);
});

test('a drawer closed during a press sends and shows nothing', async () => {
  const { machine, source } = setUp();
  await machine.open();
  const press = machine.onPress();
  // The press is still waiting for the site look-up here, so it has not reached the punch.
  machine.end();
  await press;
  expect(source.punch).not.toHaveBeenCalled();
  expect(alerts()).toEqual([]);
});

test('whoever closes the drawer in mid-punch is told of his clock-in', async () => {
  const { machine, source, answerPunch } = setUp();
  const told = jest.spyOn(toast, 'success');
  await machine.open();
  const press = machine.onPress();
  // Brings the press as far as the open punch request, so that the drawer closes in the middle of
  // it.
  await settle();
  machine.end();
  answerPunch({ accepted: true, toast: '打卡成功！' });
  await press;
  expect(told).toHaveBeenCalledWith('打卡成功！');
  await jest.advanceTimersByTimeAsync(2000);
  expect(source.close).not.toHaveBeenCalled();
});
