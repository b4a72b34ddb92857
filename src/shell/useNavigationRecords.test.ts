/*
 * Drives the hook with native navigation events and checks which records reach the mocked server
 * calls. The order and the current navigation live in shared modules, so each test sets what it
 * needs before it emits.
 */
import { renderHook } from '@testing-library/react-native';
import { QelAmapNavi } from '@/core/bridges/navi';
import { insertErrorRecord, insertNoTrafficRecord } from '@/features/navigation/api';
import { naviOnWay } from '@/features/navigation/model';
import { emitNaviEvent } from '@/platform/navi/ownNavi';
import { useNavigationRecords } from './useNavigationRecords';

// The mocks must return promises, since the hook attaches a catch to what it gets.
jest.mock('@/features/navigation/api', () => ({
  insertErrorRecord: jest.fn(async () => undefined),
  insertNoTrafficRecord: jest.fn(async () => undefined),
}));

test('no-truck ranges are reported while the leg asks for it, once in five minutes, by one root', () => {
  jest.useFakeTimers();
  renderHook(() => useNavigationRecords(true));
  // This second, disabled copy plays the other app root; if it listened as well, each record would
  // be sent twice.
  renderHook(() => useNavigationRecords(false));
  const calculated = (range: string, after = 0) => {
    jest.advanceTimersByTime(after);
    emitNaviEvent('onCalculateRouteSuccessWithData', range);
  };

  calculated('unasked');
  naviOnWay.update({ checkNoTraffic: true, order: { id: 'YS1' }, sectionNum: 2 });
  calculated('first');
  calculated('too soon', 200_000);
  // By now 300 seconds have passed since the first report, and exactly the full interval is
  // enough.
  calculated('second', 100_000);

  expect(jest.mocked(insertNoTrafficRecord).mock.calls).toEqual(
    ['first', 'second'].map((noTrafficRange) => [{ orderId: 'YS1', stopSeq: 2, noTrafficRange }]),
  );
});

test('a route that cannot be restored is reported once a navigation has started', () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  renderHook(() => useNavigationRecords(true));

  // No navigation has started here, so this failure is only logged and code 2 never reaches the
  // server.
  emitNaviEvent('onMpidRestoreFail', 2);
  QelAmapNavi.startNavi('MP-1', { overlayContext: { orderId: 'YS1' } });
  emitNaviEvent('onMpidRestoreFail', 3);

  expect(jest.mocked(insertErrorRecord).mock.calls).toEqual([
    [{ orderId: 'YS1', mpid: 'MP-1', errorCode: '3', platform: 'Android' }],
  ]);
});
