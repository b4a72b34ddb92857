/*
 * Pins down the limits of the photo request rules, the order of event types and the defaults of
 * the off-route map data.
 */
import { eventTypeOptions } from './eventReport/rules';
import { DEFAULT_MAP_DATA, processMapData } from './offRoute/mapData';
import type { OffRouteDetail } from './offRoute/types';
import { isJamLocked, jamFailureText, jamOutcome } from './rules';

// The eighth pending answer is the first that times out. A finished state ends the request at
// whatever count, and an unknown state leaves it open even at 9.
test.each([
  [20, 7, undefined],
  [20, 8, 'timedOut'],
  [10, 1, 'failed'],
  [30, 9, 'obtained'],
  [null, 9, undefined],
])('photo state %s at answer %d', (state, count, outcome) => {
  expect(jamOutcome(state, count)).toBe(outcome);
});

// At answer 3 the wait is (8 - 3) * 10 = 50 seconds; from answer 8 on no wait is named.
test('failed photos name the wait that is left', () => {
  expect(jamFailureText(3)).toContain('请50秒后重试');
  expect(jamFailureText(8)).toContain('请重试');
});

// The lock includes its last millisecond: 90,000 ms still refuses and 90,001 does not. In the last
// row the request lies an hour ahead of the clock, which must not lock.
test.each([
  ['at once', 0, true],
  ['after 90 seconds', 90_000, true],
  ['later', 90_001, false],
  ['after the clock was set back', -3_600_000, false],
])('another request for photos is refused %s: %s ms', (_, passed, locked) => {
  expect(isJamLocked(1e12, 1e12 + passed)).toBe(locked);
});

// The record 21308 is dropped, and 21312 comes before 21301 although it was passed in last.
test('event types come in the fixed order, and only those on offer', () => {
  const records = [21301, 21308, 21312].map((key) => ({ key, name: `N${key}`, value: '' }));
  expect(eventTypeOptions(records).map(({ value }) => value)).toEqual(['N21312', 'N21301']);
});

// `toStrictEqual` tells a missing key from an undefined one, so optional fields without a value
// must be absent.
test.each<[OffRouteDetail | null, object]>([
  [null, {}],
  [{ orderLine: null, middleSites: [], startPoint: null }, {}],
  [{ standardLine: [[121, 31]] }, { standardLine: [[121, 31]], centerPint: [121, 31] }],
])('the map data of %j', (detail, changes) => {
  expect(processMapData(detail)).toStrictEqual({ ...DEFAULT_MAP_DATA, ...changes });
});
