/*
 * Pins the edge cases of the rules: empty filter values leave no key, dates widen to whole days,
 * rows are compared by content, and an emptied photo field is not sent like an untouched one.
 */
import { batchFilter, distinctRows, itemSave } from './rules';

test('the filter has only the keys with a value', () => {
  expect(
    batchFilter({ batchRepairName: '', carTrailerId: null, date: ['2026-06-01 09:30', '2026-06-02'] }),
  ).toStrictEqual({
    createStartTime: '2026-06-01 00:00:00',
    createEndTime: '2026-06-02 23:59:59',
  });
});

test('a row that comes twice shows once', () => {
  expect(distinctRows([{ carId: 'A' }, { carId: 'B' }, { carId: 'A' }])).toEqual([{ carId: 'A' }, { carId: 'B' }]);
});

test('an emptied photo field differs from an untouched one', () => {
  expect(itemSave(1, { beforePhoto: [] })).toEqual({ quotedId: 1, beforePhoto: [], afterPhoto: [{ afterPhoto: '' }] });
});
