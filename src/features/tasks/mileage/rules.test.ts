/*
 * Pins that a zero is named as such before its format is judged.
 */
import { trueMileageError } from './rules';

test.each([
  [['0', '0.0', '00'], '公里数必须大于0'],
  [['12.345', '012', 'abc'], '请输入数字，小数点最多后两位'],
  [['', '0.5', '7', '120.25'], undefined],
])('true mileages %j', (texts, error) => {
  for (const text of texts) expect(trueMileageError(text)).toBe(error);
});
