/*
 * Turns a stored inspection into the groups of form items for the handling screen. A builder puts
 * the fixed groups of its kind first, then one group for each stored question, and in
 * `VIEW_PENDING` mode a last one with the submitter. Field names carry the index of the question
 * in `checkOptionPojoList`, which is how `handlingBody` later matches the entered values to their
 * questions.
 */
import { color } from '@/components/theme';
import { type EnumRecord, PENDING, VIEW_PENDING } from '@/core/enums';
import type { MFormItem } from '@/forms/nested/types';
import type { KindId } from '../kinds';
import { isYes, pathOf, reportsProblem } from '../questionnaire/answers';
import { MAX_PHOTOS, questionEntries } from '../questionnaire/entries';
import { fixedGroups } from '../questionnaire/fixedQuestions';
import type { InspectionHandleEntry, InspectionRecord, StoredQuestion } from '../types';
import { HandleEntry } from './HandleEntry';
import { isHandlingOpen } from './rules';
import { Submitter } from './Submitter';

/**
 * Shows the inspector's remark and photos as disabled fields. Each needs both a value and its flag
 * set to yes.
 */
function storedExtras(question: StoredQuestion, index: number) {
  const { remark, annexList, photoMarkedWords: tips } = question;
  const entries: MFormItem[] = [];
  if (remark && isYes(question.hasRemark)) {
    entries.push({ type: 'remark', name: pathOf(index, 'remark'), defaultValue: remark, options: { disabled: true } });
  }
  if (annexList && isYes(question.hasPhoto)) {
    entries.push({
      type: 'upload',
      name: pathOf(index, 'upload'),
      defaultValue: annexList,
      options: { disabled: true, tips },
    });
  }
  return entries;
}

/**
 * The text is required, the photos are not. The names differ from those of the stored `remark` and
 * `upload`, which stand in the same form under the same index.
 */
const handlingFields = (index: number): MFormItem[] => [
  {
    type: 'remark',
    name: pathOf(index, 'handleContent'),
    rules: { required: '请说明处理情况' },
    options: { title: '处理：', titleStyle: { color: color.font.textEmphasisTips }, placeholder: '说明处理情况' },
  },
  { type: 'upload', name: pathOf(index, 'handleUpload'), options: { limit: MAX_PHOTOS, tips: '上传处理照片' } },
];

/**
 * Has no `name`, since past handlings are shown and not entered.
 */
const handlingRecords = (kind: KindId, value: InspectionHandleEntry[]): MFormItem => ({
  type: 'dropdown',
  value,
  options: {
    renderItem: ({ item }: { item: InspectionHandleEntry; index: number }) => <HandleEntry kind={kind} entry={item} />,
  },
});

const builderFor =
  (kind: KindId) =>
  (record: InspectionRecord, mode: EnumRecord): MFormItem[][] => {
    const fixed = fixedGroups(kind, record);
    const groups = (record.checkOptionPojoList || []).map((question, index) => {
      // The visible number runs on from the fixed groups, while `index` stays that of the stored
      // list: after two fixed groups, the question at index 0 is number 3.
      const entries = questionEntries(question, { index, number: fixed.length + index + 1, readOnly: true });
      if (reportsProblem(question.optionList)) {
        entries.push(...storedExtras(question, index));
        // Only an open problem can be handled, and only in `PENDING` mode. One already dealt with
        // keeps its extras and history but gets no required field, which would otherwise block the
        // form.
        if (mode.name === PENDING.name && isHandlingOpen(question)) entries.push(...handlingFields(index));
      }
      if (question.handleUserPojoList) entries.push(handlingRecords(kind, question.handleUserPojoList));
      return entries;
    });
    if (mode.name === VIEW_PENDING.name) groups.push([{ type: 'template', render: <Submitter record={record} /> }]);
    return [...fixed, ...groups];
  };

const buildCarHandleQuestions = builderFor('car');
const buildDormHandleQuestions = builderFor('dorm');
const buildAlcoholHandleQuestions = builderFor('alcohol');

/**
 * Keyed by kind id, so that the screen can pick its builder with `kind.id`.
 */
export const buildHandleQuestions = {
  car: buildCarHandleQuestions,
  dorm: buildDormHandleQuestions,
  alcohol: buildAlcoholHandleQuestions,
};
