/*
 * Checks that chosen days widen to whole days and that empty fields vanish from the filter.
 */
import { toReportFilter } from './rules';

test('a filter holds whole days, and no key without a value', () => {
  // Months count from 0, so 5 is June.
  const noon = new Date(2026, 5, 3, 12);
  expect(toReportFilter({ carTrailerId: '', date: [noon, noon], maintainReportStatus: null })).toStrictEqual({
    reportStartTime: '2026-06-03 00:00:00',
    reportEndTime: '2026-06-03 23:59:59',
  });
});
