/*
 * Pins down the limits of the time that can be made up and the text of the distance to the site.
 * Each case of validate passes its own present, so the results don't depend on the clock.
 */
import dayjs from 'dayjs';
import { placeFields, validate } from './rules';

const OUTSIDE = '补卡只能选择过去72小时内的时间';

// Exactly 72 hours is already too old, and the present moment too new. 31 May 22:00 is only 60
// hours back, yet fails on the month.
test.each([
  ['2026-06-15 10:00:00', '2026-06-12 10:00:01', null],
  ['2026-06-15 10:00:00', '2026-06-12 10:00:00', OUTSIDE],
  ['2026-06-15 10:00:00', '2026-06-15 10:00:00', OUTSIDE],
  ['2026-06-15 10:00:00', '2026-06-15 10:01:00', OUTSIDE],
  ['2026-06-03 10:00:00', '2026-05-31 22:00:00', '当前只能选择本月的时间'],
  ['2026-06-03 10:00:00', '2026-06-01 00:00:00', null],
])('at %s, making up for %s', (now, time, message) => {
  expect(validate(time, dayjs(now))).toBe(message);
});

// A distance of zero still gets its text; only missing coordinates leave it empty.
test.each([
  [{ lat: 31, lon: 121 }, '0.00千米'],
  [{ lat: '32', lon: '122' }, '146.13千米'],
  [{ lat: null, lon: '' }, ''],
])('the distance from %j', (site, appCardDistance) => {
  const fields = placeFields({ latitude: 31, longitude: 121, address: '青浦' }, site);
  expect(fields).toEqual({ punchInPlace: '青浦', latlon: '121,31', appCardDistance });
});
