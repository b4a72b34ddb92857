/*
 * Pins down the clock-in rules without rendering or network: which statuses open the button, how
 * answers become state, and when a status or question is shown. Statuses and job types are tried
 * on both kinds, because the kinds differ only in their CLOCK_KINDS entries.
 */
import { afterAttendanceCheck, afterPositionCheck, canClockIn, jobTypeQuestion, statusLine } from './rules';

// Null lets both kinds through, while an object without a name bars both.
test.each([
  [null, true, true],
  [{}, false, false],
  [{ name: 'FLEET_CHANGE' }, true, true],
  [{ name: 'INJOB_SICK' }, true, false],
  [{ name: 'SICK_LEAVE' }, false, true],
])('inside a range, status %j allows attendance: %s, a trailer move: %s', (status, attendance, moveTrailer) => {
  // Everything but the status is in favour of a clock-in, so the status alone decides each row.
  const clock = { time: '', status: 1, checking: false, isLost: false } as const;
  expect([canClockIn('ATTENDANCE', clock, status), canClockIn('MOVE_TRAILER', clock, status)]).toEqual([
    attendance,
    moveTrailer,
  ]);
});

// Both true and an empty array count as success without a range. With a time present the message
// stays empty either way.
test.each([
  [{ code: 1, data: { name: '上海' } }, '', { status: 1, message: '已进入考勤范围：上海' }],
  [{ code: 1, data: true }, '', { status: 1, message: '正在执行订单，请考勤' }],
  [{ code: 1, data: [] }, '08:00', { status: 1, message: '' }],
  [{ code: 0, message: '太远' }, '', { status: 0, message: '太远' }],
  [{ code: 0, message: '太远' }, '08:00', { status: 0, message: '' }],
])('position check %j with time "%s"', (answer, time, expected) => {
  expect(afterPositionCheck(answer, { time })).toMatchObject({ loading: false, ...expected });
});

test('only an answer that leads to a position check leaves the view busy', () => {
  // In order: no clock-in yet, a time, a success without data, a refusal, and no answer at all.
  const answers = [{ code: 1, data: null }, { code: 1, data: '08:00' }, { code: 1 }, { code: -1 }, undefined];
  expect(answers.map((answer) => afterAttendanceCheck(answer).loading)).toEqual([true, false, false, false, false]);
});

test('a fleet change is announced for trailer moves only, and an unknown status never', () => {
  const status = { name: 'FLEET_CHANGE', value: '异动' };
  expect(statusLine('ATTENDANCE', status)).toBeNull();
  expect(statusLine('MOVE_TRAILER', status)).toBe('当前已是 异动 状态');
  expect(statusLine('MOVE_TRAILER', {})).toBeNull();
});

test('a trailer-move driver is asked about the daily clock-in only', () => {
  expect(jobTypeQuestion('ATTENDANCE', 80201)).toContain('是否打正班卡');
  expect(jobTypeQuestion('MOVE_TRAILER', 80201)).toBeNull();
});
