/*
 * Checks the task rules with fixed inputs: the age text, the step that a pressed row leads to, the
 * joined exception names and the card comparison.
 */
import dayjs from 'dayjs';
import { diffCard, pickCard } from './notices/cardChanges';
import { exceptionSummary, formatDuration, STEP, toggleTarget } from './rules';

test.each([
  ['', ''],
  ['2026-06-15 09:59:30', '0 分钟'],
  ['2026-06-15 09:01:00', '59 分钟'],
  ['2026-06-15 09:00:00', '1 小时'],
  ['2026-06-15 07:55:00', '2 小时 5 分钟'],
])('a task published at "%s" is "%s" old', (time, text) => {
  // Minutes are cut, not rounded: 30 seconds give 0. From 07:55 to 10:00 is 125 minutes, so 2
  // hours and 5 minutes.
  expect(formatDuration(time, dayjs('2026-06-15 10:00:00'))).toBe(text);
});

test.each([
  [2, 'INIT', 'PLATFORM_BOUND', false],
  [1, 'PLATFORM_BOUND', 'INIT', false],
  [2, 'PLATFORM_BOUND', 'CONNECTED', false],
  [3, 'QR_BOUND', 'PLATFORM_BOUND', true],
  [1, 'QR_BOUND', 'INIT', true],
] as const)('row %i pressed at %s leads to %s', (row, step, target, clearsBinding) => {
  // Row 1 pressed at PLATFORM_BOUND is already done, so it is undone together with row 2 and leads
  // back to INIT.
  expect(toggleTarget(row, STEP[step])).toEqual({ target: STEP[target], clearsBinding });
});

test('several exception types are joined, without the empty ones', () => {
  expect(exceptionSummary({ exceptionType: [{ value: '月台占用' }, {}, { value: '其他' }] })).toBe('月台占用、其他');
  // A missing type becomes a list holding undefined, which the filter drops.
  expect(exceptionSummary({})).toBe('');
});

test('cards are compared by key and by the first two parts of the route', () => {
  const before = pickCard({
    moveType: { key: 1, value: '挪入' },
    priority: { key: 1, value: '高' },
    route: 'A',
    remark: '急',
  });
  const after = pickCard({ moveType: { key: 1, value: '移入' }, priority: { key: 2, value: '低' }, route: 'A->B->C' });
  // The move type has a new wording but the same key, so it is not listed. Route 'A' has no
  // target, hence '--', and the third part 'C' is ignored.
  expect(diffCard(before, after)).toEqual([
    { label: '目标', from: '--', to: 'B' },
    { label: '优先级', from: '高', to: '低' },
    { label: '备注', from: '急', to: '--' },
  ]);
});
