/*
 * Pins down the edges of the study rules: when a video counts as watched, what the signature
 * button says, and when a reader turns idle.
 */
import dayjs from 'dayjs';
import { afterSecond, isWatched, STARTED_CLOCK, signButtonOf } from './rules';

// For 100 s the limits are 95 s studied or a stop at 97 s; 94 and 96 each miss by one.
test.each([
  ['95', '0', 100, true],
  ['0', '97', 100, true],
  ['94', '96', 100, false],
  ['95', '97', 0, false],
])('%s s studied, stopped at %s s of %d s: watched is %p', (studySumTime, videoPosition, duration, watched) => {
  expect(isWatched({ studySumTime, videoPosition, cachedAt: 0 }, duration)).toBe(watched);
});

test.each([
  [undefined, 0, '签名', false],
  [{ signPic: 'f1' }, 60, '已签名', false],
  [{ isPass: { key: 17502, name: '', value: '' } }, 0, '已签名', false],
  [{ finishDeadline: '2026-06-15 09:59:59' }, 60, '签名', false],
  [{ finishDeadline: '2026-06-15 10:00:00' }, 60, '60s后可签名', false],
  [{ finishDeadline: null }, 0, '签名', true],
])('the signature button of %j with %d s to go', (course, countdown, label, enabled) => {
  // The 900 ms show that only whole seconds count: 1.9 s past a deadline is late, 0.9 s is not.
  const now = dayjs('2026-06-15 10:00:00.900');
  expect(signButtonOf(course, { assessmented: false, countdown, now })).toEqual({ label, enabled });
});

test('a reader turns idle in the 91st second, which is not counted', () => {
  let clock = STARTED_CLOCK;
  for (let second = 1; second <= 90; second += 1) clock = afterSecond(clock);
  expect(clock.active).toBe(true);
  expect(afterSecond(clock)).toMatchObject({ active: false, activeSeconds: 90 });
});
