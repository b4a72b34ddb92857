/*
 * Checks which form items a stored car question yields in each situation, that just the new
 * handling text carries a rule, and how the handling types are labelled for two kinds.
 */
import { type EnumRecord, HANDLED, PENDING } from '@/core/enums';
import { sampleOptions, sampleQuestion } from '../questionnaire/sampleQuestion';
import type { StoredQuestion } from '../types';
import { buildHandleQuestions } from './buildHandleQuestions';
import { handleLabel } from './rules';

/**
 * The default is a question with a problem, a remark and one photo. `fields` is spread last, so a
 * case can replace any of these.
 */
function entriesOf(mode: EnumRecord, fields: StoredQuestion = {}) {
  const question = sampleQuestion({ optionList: sampleOptions('异常'), remark: '鼓包', annexList: ['a'], ...fields });
  return buildHandleQuestions.car({ checkId: 1, checkOptionPojoList: [question] }, mode).flat();
}

/**
 * Builds a handling history from type numbers, oldest first: `after(1, 2)` ends with a spot check
 * and is open again, `after(2, 4)` ends with a handling on site and is not.
 */
const after = (...types: number[]) => ({ handleUserPojoList: types.map((handleType) => ({ handleType })) });

test.each<[string, EnumRecord, StoredQuestion, string]>([
  ['an open problem', PENDING, {}, 'radio remark upload handleContent handleUpload'],
  ['opened again by a spot check', PENDING, after(1, 2), 'radio remark upload handleContent handleUpload dropdown'],
  ['handled on site', PENDING, after(2, 4), 'radio remark upload dropdown'],
  ['only viewed', HANDLED, {}, 'radio remark upload'],
  ['no problem', PENDING, { optionList: sampleOptions('正常') }, 'radio'],
])('fields: %s', (_, mode, fields, names) => {
  // Leaves out the first item and reduces the others to a word: `questions[0].remark` becomes
  // `remark`, while the dropdown, having no name, is known by its type.
  const [, ...entries] = entriesOf(mode, fields);
  expect(entries.map(({ name, type }) => name?.split('.')[1] ?? type).join(' ')).toBe(names);
});

test('only the editable handling text has a rule, despite too few stored photos and an on-site question', () => {
  const ruled = entriesOf(PENDING).filter((entry) => 'rules' in entry && entry.rules);
  expect(ruled).toMatchObject([
    { name: 'questions[0].handleContent', options: expect.not.objectContaining({ disabled: true }) },
  ]);
});

test.each([
  ['car', '处理 抽查 完结 现场处理'],
  ['dorm', '处理 抽查 抽查 抽查'],
] as const)('labels of the %s kind', (kind, labels) => {
  expect([1, 2, 3, 4].map((type) => handleLabel(kind, type)).join(' ')).toBe(labels);
});
