import { type EnumRecord, isSameEnum, MULTIPLE_CHOICE, SINGLE_CHOICE, WHETHER_YES } from '@/core/enums';
import type { Rectification } from '@/forms/nested/types';
import type { InspectionOption, InspectionQuestion, NamedRecord } from '../types';

/** The fields of one question. A hidden one has no value. */
export interface QuestionValues {
  radio?: InspectionOption[];
  checkbox?: InspectionOption[];
  remark?: string | null;
  upload?: string[];
  buttonDrawer?: Rectification;
  handleContent?: string;
  handleUpload?: string[];
}

export interface QuestionnaireValues {
  searchBar?: NamedRecord | '';
  input?: string;
  questions?: (QuestionValues | undefined)[];
}

export const pathOf = (index: number, member: keyof QuestionValues) => `questions[${index}].${member}`;

export const isYes = (flag: EnumRecord | null | undefined) => isSameEnum(flag, WHETHER_YES);

/** The field that answers the question; none for one without options or of an unknown type. */
export function answerFieldOf({ checkType, optionList }: InspectionQuestion) {
  if (!optionList?.length) return undefined;
  if (isSameEnum(checkType, SINGLE_CHOICE)) return 'radio';
  return isSameEnum(checkType, MULTIPLE_CHOICE) ? 'checkbox' : undefined;
}

export const reportsProblem = (options: readonly InspectionOption[] | null | undefined) =>
  (options || []).some((option) => isYes(option.selectedCurrent) && isYes(option.problemItem));
