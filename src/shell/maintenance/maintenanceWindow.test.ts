/*
 * Checks a two-hour window just before, at and after its ends, then its way through storage and
 * input that cannot be read.
 */
import {
  announcedWindow,
  delayToNextBoundary,
  formatMaintenanceTime,
  isInMaintenanceWindow,
  parseStoredWindow,
} from './maintenanceWindow';

const HOUR = 3_600_000;
/**
 * Months count from 0, so 2 is March. Built from local parts, like the parsed text, it fits in
 * whatever time zone the tests run.
 */
const START = new Date(2024, 2, 5, 8, 5).getTime();
const window = announcedWindow({ startDisableTime: '2024-03-05 08:05:00', endDisableTime: '2024-03-05 10:05:00' });

// Ten days ahead the wait is capped at 168 hours. At the very end the window still holds, so the
// next look is 1 ms later.
test.each([
  [-240 * HOUR, false, 168 * HOUR],
  [-HOUR, false, HOUR],
  [0, true, 2 * HOUR],
  [2 * HOUR, true, 1],
  [2 * HOUR + 1, false, undefined],
])('%i ms after the start: inside %s, next look in %s', (offset, inside, delay) => {
  expect(isInMaintenanceWindow(window, START + offset)).toBe(inside);
  expect(delayToNextBoundary(window, START + offset)).toBe(delay);
});

test('a window survives storage, and shows its day without leading zeros', () => {
  const stored = parseStoredWindow(JSON.stringify(window));
  expect(stored).toEqual(window);
  expect(formatMaintenanceTime(stored?.start ?? null)).toBe('2024年3月5日 08:05');
});

test('half a window is no announcement, and an unreadable one never applies', () => {
  expect(announcedWindow({ startDisableTime: '2024-03-05 08:05:00' })).toBeUndefined();
  expect(parseStoredWindow('{')).toBeUndefined();
  // The start has no time of day and becomes null, which alone rules the window out.
  const unreadable = announcedWindow({ startDisableTime: '2024-03-05', endDisableTime: '2099-01-01 00:00:00' });
  expect([isInMaintenanceWindow(unreadable, START), delayToNextBoundary(unreadable, START)]).toEqual([
    false,
    undefined,
  ]);
});
