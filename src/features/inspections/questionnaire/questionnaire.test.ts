/*
 * Follows sample questions from the built form entries to the body of the draft. The cases cover
 * which entries are visible, how questions are numbered, how photos are counted, which questions a
 * kind asks for and what a draft keeps of its rows.
 */
import { MULTIPLE_CHOICE, SINGLE_CHOICE } from '@/core/enums';
import { type KindId, kindOf } from '../kinds';
import type { StoredQuestion } from '../types';
import { buildQuestions, withExtrasShown } from './buildQuestions';
import { configQuery, draftBody } from './rules';
import { sampleOptions, sampleQuestion } from './sampleQuestion';

const optionList = sampleOptions('异常');

// The last column lists the types of the visible entries in order. In the last row the choice type
// keeps its name but has another text, which is enough to leave the question without an answer
// field.
test.each<[string, KindId, StoredQuestion, string]>([
  ['unanswered', 'car', {}, 'title radio'],
  ['a problem that arrives chosen', 'car', { optionList }, 'title radio remark upload buttonDrawer'],
  [
    'no rectification but for vehicles',
    'dorm',
    { optionList, checkType: MULTIPLE_CHOICE },
    'title checkbox remark upload',
  ],
  ['no text', 'car', { checkContent: '' }, 'radio'],
  ['no options', 'car', { optionList: [] }, 'title'],
  ['a type with another text', 'car', { optionList, checkType: { ...SINGLE_CHOICE, value: '单选' } }, 'title'],
])('shown entries: %s', (_, kind, fields, types) => {
  const row = sampleQuestion(fields);
  // The empty values make withExtrasShown fall back on the default value, so a stored choice
  // counts before the form holds anything. The configured question is the last group, behind any
  // fixed ones.
  const shown = withExtrasShown(buildQuestions[kind]({ data: [row] }), {})
    .at(-1)
    ?.filter(({ hide }) => !hide);
  expect(shown?.map(({ type }) => type).join(' ')).toBe(types);
});

test.each([
  ['car', '1、轮胎'],
  ['alcohol', '2、轮胎'],
  ['dorm', '3、轮胎'],
] as const)('the first %s question is %s', (kind, value) => {
  expect(buildQuestions[kind]({ data: [sampleQuestion()] }).formDatas.at(-1)?.[0]).toMatchObject({ value });
});

// The sample has a photoLimit of 3, so two ids give the message and three pass.
test('a problem needs as many photos as the configuration asks', () => {
  const photos = buildQuestions
    .car({ data: [sampleQuestion()] })
    .formDatas[0]?.find((entry) => entry.type === 'upload');
  const check = photos?.rules?.validate?.lessThanLimit;
  expect([check?.(['a', 'b']), check?.(['a', 'b', 'c'])]).toEqual(['请至少上传3张图片', true]);
});

// The first plate contains 挂 and asks for the trailer's questions. A missing plate asks for the
// car's, and the alcohol kind repeats its business type.
test.each([
  ['CarForm', '沪A123挂', 'CAR_TRAILER_INSPECTION', 'TRAILER_INSPECTION'],
  ['CarForm', undefined, 'CAR_TRAILER_INSPECTION', 'CAR_INSPECTION'],
  ['AlcoholForm', undefined, 'ALCOHOL_INSPECTION', 'ALCOHOL_INSPECTION'],
] as const)('%s for %s asks for its own questions', (route, plate, businessType, subBusinessType) => {
  expect(configQuery(kindOf(route), plate).queryData).toEqual({ businessType, subBusinessType });
});

test('a draft drops hidden extras, and keeps a row without fields as it arrived', () => {
  // The first row has an old remark but no remark among the form's values, so the old one must
  // give way to undefined. The second has no checkType, hence no answer field, and keeps its
  // remark.
  const rows = [sampleQuestion({ remark: '旧' }), { checkContent: '说明', remark: '原样' }];
  const values = { searchBar: { name: '张建国', code: 'D1' }, questions: [{ radio: sampleOptions('正常') }] };
  // The sample's checkType is an enum record, yet the body is expected to carry its bare name.
  expect(draftBody(kindOf('AlcoholForm'), rows, values).contentRange).toEqual({
    ALCOHOL_INSPECTION_CHECK: {
      driverEmpId: 'D1',
      driverName: '张建国',
      checkOptionPojoList: [expect.objectContaining({ checkType: 'SINGLE_CHOICE', remark: undefined }), rows[1]],
    },
  });
});
