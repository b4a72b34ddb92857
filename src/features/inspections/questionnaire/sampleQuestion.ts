import { SINGLE_CHOICE, WHETHER_NO, WHETHER_YES } from '@/core/enums';
import type { StoredQuestion } from '../types';

/** A sound option and a problem option. */
export const sampleOptions = (chosen?: '正常' | '异常') =>
  ['正常', '异常'].map((optionDesc) => ({
    optionDesc,
    problemItem: optionDesc === '异常' ? WHETHER_YES : WHETHER_NO,
    selectedCurrent: optionDesc === chosen ? WHETHER_YES : WHETHER_NO,
  }));

/** For tests: a single choice that takes every extra. */
export const sampleQuestion = (fields: StoredQuestion = {}): StoredQuestion => ({
  checkContent: '轮胎',
  checkType: SINGLE_CHOICE,
  optionList: sampleOptions(),
  hasRemark: WHETHER_YES,
  hasPhoto: WHETHER_YES,
  photoLimit: 3,
  modifyInPlace: WHETHER_YES,
  ...fields,
});
