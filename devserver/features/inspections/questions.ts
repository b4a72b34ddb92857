/*
 * Defines the questionnaires, grouped by the kind of inspection. `question` expands a compact line
 * into the full stored form: the options are split at spaces, so an option's text must not contain
 * one. Three words thus give three options, of which the last two are problems. None is selected
 * at first.
 */
import type { StoredQuestion } from '@/features/inspections/types';
import { defineEnum, yesNo } from '../../framework/enums';

export const choiceTypes = defineEnum(53700, { MULTIPLE_CHOICE: '多项选择', SINGLE_CHOICE: '单项选择' });

/**
 * With none of these set, a question is single choice, takes no photos and cannot be rectified on
 * the spot.
 */
interface Extras {
  /**
   * Switches the question's `checkType` from single to multiple choice.
   */
  multiple?: boolean;
  /** The least number of photos of a problem answer; without it none are taken. */
  photos?: number;
  /**
   * Becomes `modifyInPlace`.
   */
  rectify?: boolean;
}

/** Every option but the first reports a problem. */
const question = (
  checkConfigId: number,
  checkContent: string,
  options: string,
  extras: Extras = {},
): StoredQuestion => ({
  checkConfigId,
  checkContent,
  checkType: extras.multiple ? choiceTypes.MULTIPLE_CHOICE : choiceTypes.SINGLE_CHOICE,
  optionList: options.split(' ').map((optionDesc, index) => ({
    optionDesc,
    problemItem: yesNo(index > 0),
    selectedCurrent: yesNo(false),
  })),
  hasRemark: yesNo(true),
  remarkMarkedWords: '',
  hasPhoto: yesNo(extras.photos !== undefined),
  photoLimit: extras.photos ?? 0,
  photoMarkedWords: extras.photos ? '请拍清问题部位' : '',
  modifyInPlace: yesNo(extras.rectify ?? false),
});

/** By `subBusinessType`. */
export const questionnaires = {
  CAR_INSPECTION: [
    question(101, '轮胎状况', '胎况良好 磨损或鼓包', { photos: 1 }),
    question(102, '随车安全器材', '器材齐全 灭火器失效 缺少三角木', { multiple: true, rectify: true }),
    question(103, '驾驶室卫生', '干净整洁 杂物堆积'),
  ],
  TRAILER_INSPECTION: [
    question(201, '厢体与厢门', '厢体完好 破损漏水', { photos: 2 }),
    question(202, '反光标识', '标识齐全 脱落或污损', { rectify: true }),
  ],
  DORMITORY_INSPECTION: [
    question(301, '用电安全', '用电规范 私拉电线', { photos: 1 }),
    question(302, '室内卫生', '卫生良好 垃圾未清理 被褥脏乱', { multiple: true }),
  ],
  ALCOHOL_INSPECTION: [question(401, '酒精测试结果', '未检出酒精 检出酒精', { photos: 1 })],
};
