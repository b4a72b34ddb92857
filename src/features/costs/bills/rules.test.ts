/*
 * Pins monthEntries to a January day, when the list is shortest (12 + 0 + 1 months), and to a
 * leap-year February.
 */
import dayjs from 'dayjs';
import { monthEntries } from './rules';

test('the strip runs from January of last year to today', () => {
  const months = monthEntries(dayjs('2025-01-15 09:00'));
  expect(months).toHaveLength(13);
  expect(months[1]).toMatchObject({ year: 2024, month: 2, endTime: '2024-02-29 23:59:59' });
  expect(months[12]).toMatchObject({ startTime: '2025-01-01 00:00:00', endTime: '2025-01-15 23:59:59' });
});
