/*
 * Builds the form entries of one question: its numbered title, its answer and the extras that a
 * problem answer calls for. questionEntries and extraEntries take the same question index for
 * their paths, which is how an answer and its extras can be paired later. The shown number is kept
 * apart from that index, because fixed questions may come first.
 */
import type { MFormItem } from '@/forms/nested/types';
import { hasContent } from '@/forms/nested/values';
import type { InspectionOption, InspectionQuestion } from '../types';
import { answerFieldOf, isYes, pathOf } from './answers';

export const MAX_PHOTOS = 10;

const UNANSWERED = '请完成此题';
const UNRECTIFIED = '请描述或拍照记录现场整改情况';

export const titleEntry = (number: number, text: string): MFormItem => ({ type: 'title', value: `${number}、${text}` });

/**
 * Gives true once an option is selected and the message otherwise, as react-hook-form expects of a
 * validator. `required` cannot tell this, since a list of options with none selected is still not
 * empty.
 */
const anyChosen = (options: readonly InspectionOption[]) =>
  options.some((option) => isYes(option.selectedCurrent)) || UNANSWERED;

interface Place {
  /** Among the configured questions. */
  index: number;
  /** As shown, after the kind's fixed questions. */
  number: number;
  readOnly?: boolean;
}

/** The title and the answer of a question, for filling and for handling. What cannot be edited has no rules. */
export function questionEntries(question: InspectionQuestion, { index, number, readOnly }: Place): MFormItem[] {
  const entries = question.checkContent ? [titleEntry(number, question.checkContent)] : [];
  const type = answerFieldOf(question);
  // A question without an answer field is text alone; without checkContent as well, its group is
  // empty.
  if (!type) return entries;
  const answer: MFormItem = {
    type,
    name: pathOf(index, type),
    defaultValue: question.optionList || [],
    options: { disabled: readOnly },
    rules: readOnly ? undefined : { required: UNANSWERED, validate: { anyChosen } },
  };
  return [...entries, answer];
}

/** What a problem answer takes besides. Each is hidden at first, and forgets its value when hidden again. */
export function extraEntries(question: InspectionQuestion, index: number, takesRectification: boolean) {
  const extras: (MFormItem & { name: string })[] = [];
  // With no problem option there is no answer that could call for extras, whatever the flags below
  // say.
  if (!(question.optionList || []).some((option) => isYes(option.problemItem))) return extras;
  const hidden = { hide: true, shouldUnregister: true };

  if (isYes(question.hasRemark)) {
    extras.push({
      ...hidden,
      type: 'remark',
      name: pathOf(index, 'remark'),
      options: { placeholder: question.remarkMarkedWords || '说明异常情况，上传异常照片' },
    });
  }
  if (isYes(question.hasPhoto)) {
    // The configured limit is the least number of photos, not the most. Without one it is 0, so
    // the length check passes at once and `required` is left to ask for a photo.
    const limit = question.photoLimit ?? 0;
    extras.push({
      ...hidden,
      type: 'upload',
      name: pathOf(index, 'upload'),
      options: { limit, limitMax: MAX_PHOTOS, tips: question.photoMarkedWords },
      rules: {
        required: '请上传照片',
        validate: { lessThanLimit: (ids) => (ids?.length ?? 0) >= limit || `请至少上传${limit}张图片` },
      },
    });
  }
  if (takesRectification && isYes(question.modifyInPlace)) {
    // A value can be present and still hold nothing, so hasContent tests it besides `required`,
    // with the same message.
    extras.push({
      ...hidden,
      type: 'buttonDrawer',
      name: pathOf(index, 'buttonDrawer'),
      buttonProps: { title: '现场整改', subtitle: '已整改' },
      rules: { required: UNRECTIFIED, validate: { validateValue: (value) => hasContent(value) || UNRECTIFIED } },
    });
  }
  return extras;
}
