import { isNo, isYes, type LooseEnum, WHETHER_NO, WHETHER_YES } from './enums';

test.each<[LooseEnum, boolean, boolean]>([
  [WHETHER_YES, true, false],
  [{ name: 'WHETHER_YES', value: '是' }, true, false],
  [12301, true, false],
  ['12301', true, false],
  ['WHETHER_YES', true, false],
  [WHETHER_NO, false, true],
  [12302, false, true],
  [null, false, false],
  [undefined, false, false],
  ['', false, false],
])('%j as a yes or a no', (received, yes, no) => {
  expect([isYes(received), isNo(received)]).toEqual([yes, no]);
});
