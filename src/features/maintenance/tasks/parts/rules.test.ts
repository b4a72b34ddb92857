/*
 * Pins down the pure rules for editing a task's parts: cleaning a typed quantity, parking the
 * labour cost at quantity 0, and turning mixed model lists into select options.
 */
import {
  type EditedPart,
  normalizePartModelOptions,
  normalizeParts,
  withCurrentPartModelOption,
  withTypedPartNum,
} from './rules';

test.each([
  ['12a3', '123'],
  ['1.25', '1.2'],
  ['1.2.3', '1.2'],
  ['.5', '0.5'],
  ['3.', '3.'],
  ['.', '0.'],
  ['1000', '999'],
  ['', ''],
])('typing "%s" gives the quantity "%s"', (typed, partNum) => {
  expect(withTypedPartNum({}, typed).partNum).toBe(partNum);
});

// Each list is a run of successive texts for one row. With "0", "0.", "0.5" the cost goes from 80
// to 0, 0 and 80: the second zero must not overwrite the parked 80.
test.each([
  [['0'], 0],
  [['0', ''], 0],
  [[''], 80],
  [['0', '0.', '0.5'], 80],
])('after typing %j the labour costs %d', (typed, hourCost) => {
  expect(typed.reduce<EditedPart>(withTypedPartNum, { hourCost: 80 }).hourCost).toBe(hourCost);
});

test('a loaded quantity is not capped, and a parked cost is not saved', () => {
  expect(normalizeParts([{ partNum: 1200, savedHourCost: 80 }])).toStrictEqual([{ partNum: '1200' }]);
});

test('models come in several shapes, and the current one stays on offer', () => {
  const options = normalizePartModelOptions([
    'A',
    { model: 'B', label: '乙' },
    { partModel: '', name: 'C' },
    {},
    '',
    null,
  ]);
  // `toBe` demands the very same array, not an equal copy.
  expect(withCurrentPartModelOption({ partModel: 'B' }, options)).toBe(options);
  expect(withCurrentPartModelOption({ partModel: 'old' }, options)).toEqual([
    { label: 'old', value: 'old' },
    { label: 'A', value: 'A' },
    { label: '乙', value: 'B' },
    { label: 'C', value: 'C' },
  ]);
});
