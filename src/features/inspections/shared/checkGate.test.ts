/*
 * Checks which orders goCarCheck lets through to the check screen and which it refuses with an
 * alert. Alerts and navigation are mocked, and the clock stands still because the gate measures
 * planned times against now.
 */
import { showAlert } from '@/core/alerts';
import { navigate } from '@/core/navigation/root';
import { type GateInput, goCarCheck } from './checkGate';

jest.mock('@/core/alerts');
jest.mock('@/core/navigation/root');
// The 600 ms test that the gate drops fractions of a second. With them, 10:00:01 on the next day
// would be 86400.4 seconds away, cut to 86400, and would pass; without them it is 86401 and is
// refused.
jest.useFakeTimers({ now: new Date('2026-06-15T10:00:00.600') });

const dispatch = { checkType: 'DISPATCH_CAR_CHECK', isInternalBusiness: true } as const;
const receive = { checkType: 'RECEIVE_CAR_CHECK', isInternalBusiness: true } as const;

// The first two times lie exactly 24 hours from now, one on each side. The last case has no time,
// which does not matter outside internal business.
test.each<[GateInput, string]>([
  [{ ...dispatch, time: '2026-06-16 10:00:00' }, '出车检查'],
  [{ ...dispatch, time: '2026-06-14 10:00:00' }, '出车检查'],
  [{ ...receive, planArriveTime: '2026-06-15 18:00:00', isDispatchCarCheck: true }, '收车检查'],
  [{ ...receive, isInternalBusiness: false }, '收车检查'],
])('%j opens %s', (input, title) => {
  goCarCheck({ ...input, id: 'A' });
  expect(navigate).toHaveBeenLastCalledWith('CarCheck', {
    checkType: input.checkType,
    orderId: 'A',
    title,
    normalProcess: false,
  });
});

// The third case gives only the departure, but a receive check is measured by planArriveTime.
test.each<[GateInput, string]>([
  [{ ...dispatch, time: '2026-06-16 10:00:01' }, '不在规定时间内'],
  [{ ...dispatch, time: '明天' }, '不在规定时间内'],
  [{ ...receive, time: '2026-06-15 10:00:00' }, '不在规定时间内'],
  [{ ...dispatch, isInternalBusiness: false, isDispatchCarCheck: true }, '已完成出车检查'],
  [{ ...receive, isReceiveCarCheck: true }, '已完成收车检查'],
])('%j is refused with %s', (input, refusal) => {
  // Drops the calls of earlier cases, without which navigate would not count as uncalled.
  jest.clearAllMocks();
  goCarCheck(input);
  expect(showAlert).toHaveBeenCalledWith(refusal);
  expect(navigate).not.toHaveBeenCalled();
});
