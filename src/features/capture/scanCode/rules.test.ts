/*
 * Pins down the edge cases of the three code readers as tables of input and expected result.
 */
import dayjs from 'dayjs';
import { readCheckInCode, readFuelCode, readUreaCode } from './rules';

// The last row holds both key words and is valid JSON, but it parses to a string, not an object.
test.each([
  ['{"carId":"沪A1","time":"t"}', { carId: '沪A1', time: 't' }],
  ['{"carId":"沪A1"}', undefined],
  ['{"carId":"沪A1","time":', undefined],
  ['"carId time"', undefined],
])('fuel code %s', (text, payload) => expect(readFuelCode(text)).toEqual(payload));

// Splitting at `=` makes `id=D7=x` yield D7. Only bm falls back to the path: `D9.v2.html` is cut
// at its first dot to D9, while hy without `=` has no device.
test.each([
  ['https://one/?id=D7=x', { firmName: 'hy', deviceId: 'D7' }],
  ['https://one/two/D7.html', { firmName: 'hy', deviceId: undefined }],
  ['https://two/?id=D8', { firmName: 'bm', deviceId: 'D8' }],
  ['https://two.cn/a/D9.v2.html', { firmName: 'bm', deviceId: 'D9' }],
  ['https://three/?id=D7', undefined],
])('urea code %s', (text, dispenser) => expect(readUreaCode(text, { hy: 'one', bm: 'two' })).toEqual(dispenser));

test('an unset urea marker matches nothing', () => {
  expect(readUreaCode('https://three/?id=D7', { hy: '', bm: '' })).toBeUndefined();
});

describe('check-in code', () => {
  const meeting = { courseId: '16', courseStartTime: '2026-06-15 10:00:00', courseEndTime: '2026-06-15 12:00:00' };

  // Differences are cut to whole minutes: 09:29:01 is 30 min 59 s early and counts as 30, which is
  // admitted; 09:29:00 counts as 31.
  test.each([
    ['09:29:00', { refusal: '当前培训会议未开始' }],
    ['09:29:01', { meeting }],
    ['12:30:59', { meeting }],
    ['12:31:00', { refusal: '当前培训会议已经结束' }],
  ])('at %s', (time, verdict) => {
    expect(readCheckInCode(JSON.stringify(meeting), dayjs(`2026-06-15 ${time}`))).toEqual(verdict);
  });

  test.each([
    ['not json', { refusal: '二维码内容无效' }],
    ['{"courseId":"3","courseIntro":{"a":1}}', { refusal: '二维码内容无效' }],
    ['null', undefined],
    ['{"coursePlace":"x"}', undefined],
    ['{"zoneCourseId":"3","courseEndTime":"soon"}', { meeting: { zoneCourseId: '3', courseEndTime: 'soon' } }],
  ])('%s', (text, verdict) => expect(readCheckInCode(text, dayjs())).toEqual(verdict));
});
