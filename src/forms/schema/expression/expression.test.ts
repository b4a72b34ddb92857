/*
 * Checks the expression language from source text to value, then how `resolveEntry` applies it to
 * a schema entry. The tables share one scope, and each source is put between double braces before
 * it is evaluated.
 */
import { createElement } from 'react';
import { evaluateExpression } from './evaluateExpression';
import { resolveEntry } from './resolveEntry';

/**
 * `typed` holds a text that looks like an expression, to show that form data is not evaluated in
 * its turn.
 */
const formData = {
  mode: '3',
  car: { id: '沪K8216挂', length: 13.7 },
  people: [{ key: '张伟' }],
  nobody: [],
  start: '2026-06-15 09:00:00',
  end: '2026-06-15 10:00:00',
  typed: '{{formData.mode}}',
};
/**
 * `mode` differs between the two roots, '3' and '1', so a mix-up of them would show.
 */
const scope = { formData, rootValue: { mode: '1', formData } };

// Several rows pin down binding: `1 || 0 && 0` is 1 because `&&` binds tighter, and
// `!formData.mode === false` negates first, giving false === false.
test.each<[string, unknown]>([
  ["formData.mode !== '3'", false],
  ['formData.mode === 3', false],
  ['formData.car.length === 13.7 && formData.people.length', 1],
  ["formData.people[0]['key']", '张伟'],
  ["formData.car.id.includes('挂') ? 'HEAD' : 'HANGING'", 'HEAD'],
  ['formData.nobody.includes(formData.mode)', false],
  ['formData.end.valueOf() > formData.start.valueOf()', true],
  ['formData.end > formData.missing', false],
  ["formData.nobody && formData.nobody.length && '请签字'", 0],
  ['formData.missing === undefined || formData.missing.length !== 13.7', true],
  ['formData.missing || null', null],
  ['!formData.mode === false', true],
  ['1 || 0 && 0', 1],
  ["2 > 1 === true ? 0 ? 'a' : 'b' : 'c'", 'b'],
  ['!(formData.people && formData.people.length > 0)', false],
  ["{ id: formData.car.id, row: rootValue.mode, text: 'a, b: }', }", { id: '沪K8216挂', row: '1', text: 'a, b: }' }],
  ['rootValue.formData.mode', '3'],
])('%s', (source, value) => {
  expect(evaluateExpression(`{{${source}}}`, scope)).toEqual(value);
});

// Covers missing values, inherited names, calls other than `valueOf` and `includes`, unknown
// names, assignment, leftover tokens and unclosed or empty sources.
test.each([
  'formData.missing.length',
  'formData.constructor',
  'formData.mode.__proto__',
  "formData.mode.concat('x')",
  'globalThis',
  "formData.mode = '1'",
  'formData.mode formData',
  "'",
  '{ a: 1',
  '',
])('%j gives no value', (source) => {
  expect(evaluateExpression(`{{${source}}}`, scope)).toBeUndefined();
});

test('an entry is resolved at any depth, but never its results, options, functions, dates or elements', () => {
  const options = [{ label: '{{formData.mode}}', value: '{{1}}' }];
  const kept = { onPress: jest.fn(), minimumDate: new Date(), extra: createElement('i', { title: '{{1}}' }) };
  const entry = {
    options,
    rules: { required: "{{rootValue.mode && '必填'}}" },
    props: { value: '{{formData.typed}}', ...kept },
  };

  // `typed` gave another "{{...}}" text, which stays as it is: a result is not resolved again.
  expect(resolveEntry(entry, scope)).toEqual({
    options,
    rules: { required: '必填' },
    props: { value: '{{formData.mode}}', ...kept },
  });
});

test('an expression may give a whole default option, but the texts of one are data', () => {
  // The outer braces mark the expression and the inner pair is a record, so three in a row give an
  // object.
  const resolved = (defaultOption: unknown) => resolveEntry({ props: { defaultOption } }, scope).props?.defaultOption;
  expect(resolved('{{{ value: 1 }}}')).toEqual({ value: 1 });
  expect(resolved({ label: '{{1}}' })).toEqual({ label: '{{1}}' });
});
