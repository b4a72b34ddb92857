/*
 * Pins down the size and edges of the month grid and the monthly signing figures, with a fixed
 * current time passed in.
 */
import { genData, monthStatistics } from './calendar';

test.each([
  [2015, 2, 4, '2015-02-01', '2015-02-28'],
  [2024, 2, 5, '2024-01-28', '2024-03-02'],
  [2024, 3, 6, '2024-02-25', '2024-04-06'],
])('%i-%i has %i whole weeks, from %s to %s', (year, month, weeks, first, last) => {
  // The first Sunday cell and the last Saturday cell are the two ends of the grid.
  const calendar = genData(year, month);
  expect(Object.values(calendar).map((column) => column.length)).toEqual(Array(7).fill(weeks));
  expect([calendar[0]?.[0]?.date, calendar[6]?.at(-1)?.date]).toEqual([first, last]);
});

test('days are signed by their apply date, named by their attendance date, and counted up to today', () => {
  // 29 February belongs to the neighbouring month and 4 March is still to come, so of the three
  // apply dates only 2 March is counted.
  const details = [
    {
      applyDate: '2024-03-02 00:00:00',
      attendanceDate: '2024-03-01 00:00:00',
      driverAttendanceStatus: { key: 1, name: 'WORK', value: '出勤' },
    },
    { applyDate: '2024-02-29 00:00:00' },
    { applyDate: '2024-03-04 00:00:00' },
  ];
  // Days 1 to 3 have begun by 09:00 on 3 March, hence a total of 3.
  const statistics = monthStatistics({ year: 2024, month: 3 }, details, new Date(2024, 2, 3, 9));
  expect(statistics).toMatchObject({ curMonthSignedTotal: 3, curMonthSignedCount: 1 });
  expect(statistics.curMonthAttendanceDetails.slice(0, 4)).toMatchObject([
    { number: 1, signed: false, driverAttendanceStatus: '出勤' },
    { number: 2, signed: true, driverAttendanceStatus: '' },
    { number: 3, isToday: true },
    { number: 4, isFutureDay: true },
  ]);
});
