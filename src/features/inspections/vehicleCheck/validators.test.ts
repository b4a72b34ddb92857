/*
 * Pins the messages of the photo validators and the way conflicting ticks are settled.
 */
import type { CheckAnswer } from './questions';
import { resolveExceptions, validateCount, validateTire, validateWalkAround } from './validators';

// For "0", absent photos pass but an empty list asks for one.
test.each<[CheckAnswer, string | undefined]>([
  [{ photos: [] }, '请选择'],
  [{ value: '0' }, undefined],
  [{ value: '0', photos: [] }, '请拍摄一张照片'],
  [{ value: '1' }, '请拍摄一张备胎照片'],
  [{ value: '2', photos: ['a', ''] }, '请拍摄两张备胎照片'],
  [{ value: '2', photos: ['a', 'b'] }, undefined],
])('the spare tyres %j give %s', (answer, message) => expect(validateCount(answer)).toBe(message));

test('an unfinished upload is no photo', () => {
  // Seven entries, but the empty one leaves only six that count.
  expect(validateWalkAround([...'abcdef', ''])).toBeDefined();
  expect(validateWalkAround([...'abcdefg'])).toBeUndefined();
  expect(validateTire({ value: 'WHETHER_YES', photos: [''] })).toBeDefined();
  expect(validateTire({ value: 'WHETHER_YES', photos: ['a'] })).toBeUndefined();
});

// "0" is the tick that excludes the others; undefined means that nothing has to change.
test.each([
  [['0', '1'], ['1']],
  [['2', '1', '0'], ['0']],
  [['1', '2'], undefined],
])('the ticks %j become %j', (ticked, resolved) => expect(resolveExceptions(ticked)).toEqual(resolved));
