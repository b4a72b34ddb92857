/*
 * Checks which buttons are off at a stop, which stop is the default, and which clock a trailer
 * move waits for.
 */
import { defaultStop, disableBtnStatus, dueMoveClock, stopOf } from './rules';

const AT = '2026-06-15 10:00:00';
// The second stop repeated the first one's site and was folded away.
const order = { orderStops: [{ stopSeq: 1 }, { stopSeq: 3 }, { stopSeq: 4 }] };

// Stop 4 is the last of three, so the departure is blocked by place in the list and not by
// comparing stopSeq with the length.
test.each([
  [1, { arrive: true, depart: false }],
  [3, { arrive: false, depart: false }],
  [4, { arrive: false, depart: true }],
])('at stop %d the buttons are off: %j', (stopSeq, flags) =>
  expect(disableBtnStatus(order, stopOf(order, stopSeq))).toEqual(flags),
);

test('once every stop has been left, the last is the default', () => {
  const orderStops = order.orderStops.map((stop) => ({ ...stop, appLeaveTime: AT }));
  expect(defaultStop({ orderStops })?.stopSeq).toBe(4);
});

// An arrival time alone ends the move, even when no departure was recorded.
test.each([
  [{}, undefined],
  [{ id: 'A' }, 'DEPART_APP'],
  [{ id: 'A', actualLeaveTime: AT }, 'ARRIVE_APP'],
  [{ id: 'A', actualArriveTime: AT }, undefined],
])('the trailer move %j waits for %s', (move, due) => expect(dueMoveClock(move)).toBe(due));
