/*
 * Pins the time limits and order kinds behind the card's questions, buttons, tiles and trailer
 * chips. The helpers build small orders around one fixed moment, so that a case can sit exactly on
 * a limit or one second past it.
 */
import dayjs from 'dayjs';
import { DATE_TIME } from '@/core/helpers/time';
import type { Order } from '../types';
import { type CardFacts, shownTiles, trailerChip } from './cardRules';
import { DAY, isAssignedTo, isChangeDue, mayChangeDrivers, transportQuestion } from './rules';

/**
 * Stands in for the clock in all cases, which keeps the results independent of the day the tests
 * run.
 */
const now = dayjs('2026-06-15 10:00:00');
const after = (seconds: number) => now.add(seconds, 'second').format(DATE_TIME);
const named = (name: string) => ({ key: name === 'IN_BUSINESS' ? 41903 : 1, name, value: '' });
/**
 * Takes the kind without its suffix, so 'OUT' becomes OUT_BUSINESS. The given fields come last and
 * can replace the order type.
 */
const orderOf = (kind: string, fields: Order = {}): Order => ({
  orderType: named(`${kind}_BUSINESS`),
  ...fields,
});
/**
 * The offset is negated: `finishedAgo(DAY)` gives a finish 86400 seconds before `now`.
 */
const finishedAgo = (seconds: number) => ({ transportFinishTime: after(-seconds) });
/**
 * Starts from the order's own driver at work with no check done, so that a case names only what
 * differs.
 */
const factsOf = (order: Order, facts: Partial<CardFacts> = {}): CardFacts => ({
  order,
  now,
  isView: false,
  isExternalDriver: false,
  isDispatchCarCheck: false,
  isReceiveCarCheck: false,
  isShowCheckBtn: false,
  ...facts,
});

// The limit itself is not early: at 7200 seconds ahead the start is asked plainly, at 7201 with a
// warning. A REVIEW order is exempt from the warning, and an OUT order only at its finish.
test.each([
  ['start', 'BRANCH', 7200, false],
  ['start', 'BRANCH', 7201, true],
  ['start', 'OUT', DAY, true],
  ['start', 'REVIEW', DAY, false],
  ['finish', 'BRANCH', 14400, false],
  ['finish', 'BRANCH', 14401, true],
  ['finish', 'OUT', DAY, false],
] as const)('the %s of a %s order %i s ahead of plan is early: %s', (change, kind, ahead, isEarly) => {
  const order = orderOf(kind, { [change === 'start' ? 'time' : 'planArriveTime']: after(ahead) });
  const { title, message } = transportQuestion(change, order, now);
  // The early question has an empty title and names the planned time, while the plain one has a
  // title and no message. Both signs must agree.
  expect([title === '', message.includes(after(ahead))]).toEqual([isEarly, isEarly]);
});

// Null means not yet left and makes the start due, whereas a record without the field allows
// neither change.
test.each([
  ['start', { actualLeaveTime: null }, true],
  ['start', {}, false],
  ['finish', { actualLeaveTime: null }, false],
  ['finish', { actualLeaveTime: after(0) }, true],
  ['finish', { actualLeaveTime: after(0), transportStatus: named('SHIPMENT_TRANSPORT_MANUL_FINISH') }, false],
] as const)('the %s of %j is due: %s', (change, order, isDue) => expect(isChangeDue(change, order)).toBe(isDue));

// The last case guards against an empty user name matching an empty second driver.
test('an order belongs to both its drivers, provided that it has a first', () => {
  expect(isAssignedTo({ driverFirstName: '甲', driverSecondName: '乙' }, '乙')).toBe(true);
  expect(isAssignedTo({ driverSecondName: '乙' }, '乙')).toBe(false);
  expect(isAssignedTo({ driverFirstName: '甲', driverSecondName: '' }, '')).toBe(false);
});

// The three orders are one without a finish, one finished 86400 seconds ago and one finished 86401
// seconds ago.
test('drivers can be changed until a day after the finish', () => {
  expect([{}, finishedAgo(DAY), finishedAgo(DAY + 1)].map((order) => mayChangeDrivers(order, now))).toEqual([
    true,
    true,
    false,
  ]);
});

/**
 * The tiles that any order shows to its own driver. Spaces separate the names, so the comparison
 * covers their order as well.
 */
const USUAL = 'fuel cost event load urea';
const cancelled = { transportStatus: named('SHIPMENT_TRANSPORT_CANCEL') };

// In the departure case the start is exactly a day ahead and the arrival one second further, which
// is why only the dispatch check appears.
test.each<[string, CardFacts, string]>([
  ['an external driver', factsOf(orderOf('OUT'), { isExternalDriver: true, isShowCheckBtn: true }), 'dock event'],
  ['an outside order', factsOf(orderOf('OUT'), { isShowCheckBtn: true }), `${USUAL} receipt inventory`],
  [
    'a departure within a day',
    factsOf(orderOf('IN', { time: after(DAY), planArriveTime: after(DAY + 1) })),
    `dock attendance ${USUAL} dispatchCheck`,
  ],
  ['a done check', factsOf(orderOf('EMPTY'), { isReceiveCarCheck: true }), `${USUAL} receiveCheck`],
  ['a move', factsOf(orderOf('MOVE', { time: after(0) })), `trailerMove ${USUAL}`],
  ['a cancelled move', factsOf(orderOf('MOVE', cancelled)), `trailerMove ${USUAL} dispatchCheck`],
  ['a view after three days', factsOf(orderOf('IN', finishedAgo(3 * DAY)), { isView: true }), USUAL],
  ['a later view', factsOf(orderOf('IN', finishedAgo(3 * DAY + 1)), { isView: true }), ''],
  ['a view of a running order', factsOf(orderOf('IN'), { isView: true }), ''],
])('the tiles for %s', (_, facts, tiles) => expect(shownTiles(facts).join(' ')).toBe(tiles));

const trailerNo = '沪K8216挂';

// The station index is 0 throughout, so the order's own trailer is in play wherever the station
// has none. The expected `{ disabled: false }` matches an undefined number, because `toEqual`
// ignores undefined properties.
test.each([
  [
    { isFirstStation: true, trailerNoValue: trailerNo },
    orderOf('IN', finishedAgo(2 * DAY)),
    { trailerNo, disabled: true },
  ],
  [{ isFirstStation: true }, orderOf('IN', finishedAgo(2 * DAY - 1)), { disabled: false }],
  [{ isFirstStation: true }, orderOf('IN', finishedAgo(2 * DAY)), undefined],
  [{ isDropTrailer: true, isLastStation: true }, orderOf('IN'), undefined],
  [{}, orderOf('OUT', { carTypeLength: 13.7, trailerNo }), { trailerNo, disabled: false }],
  [{}, orderOf('OUT', { carTypeLength: 9.6 }), undefined],
  [{}, orderOf('EMPTY', { carTypeLength: 13.7 }), undefined],
  [{}, orderOf('EMPTY', { carTypeLength: 13.7, carFeature: named('HEAD_HANGING') }), { disabled: false }],
])('the trailer chip of %j on %j', (station, order, chip) =>
  expect(trailerChip(station, 0, factsOf(order))).toEqual(chip),
);
