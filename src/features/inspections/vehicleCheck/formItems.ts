/*
 * Builds the form fields of a vehicle check from its questionnaire: safety, then assets, then the
 * server's items, then the exception checkbox. Field names are keys of `CheckValues`, and
 * `checkRecords` reads the answers by the same names, so a name must change in both places. The
 * label prefixes A, Z and W mark the groups.
 */
import type { FormFieldItem } from '@/forms/FormFieldItem';
import type { Validator } from '@/forms/fieldRules';
import type { SwitchRadioChild } from '@/forms/widgets/SwitchRadio';
import {
  AssetsOptions,
  type CheckAnswer,
  type CheckValues,
  EXCEPTION,
  type Questionnaire,
  SAFETY_QUESTIONS,
  SpecialOptions,
  serverQuestions,
} from './questions';
import {
  NOT_CHOSEN,
  TOO_FEW_PHOTOS,
  validateCount,
  validateExceptionCheckbox,
  validateRemark,
  validateTire,
  validateWalkAround,
} from './validators';

/**
 * The child names `remark` and `photos` are the keys of `CheckAnswer` under which the records look
 * for them.
 */
const remark: SwitchRadioChild = { type: 'textarea', name: 'remark', label: '备注:' };

const photos = (limit: number): SwitchRadioChild => ({
  type: 'muilityUpload',
  name: 'photos',
  label: '照片',
  onlyCamera: true,
  limit,
});

interface Question {
  name: keyof CheckValues;
  label: string;
  /**
   * `good` and `bad` change the labels alone. The stored value is `WHETHER_NO` for good and
   * `WHETHER_YES` for bad, and `problemIn` depends on the latter.
   */
  good?: string;
  bad?: string;
}

/** A question whose bad answer reveals the fields in which the problem is described. */
const question = (
  { name, label, good = '没有问题', bad = '有问题' }: Question,
  children: SwitchRadioChild[],
  validate: Validator<CheckAnswer>,
): FormFieldItem<CheckValues> => ({
  type: 'switchRadio',
  name,
  label,
  options: [
    { label: good, value: 'WHETHER_NO' },
    { label: bad, value: 'WHETHER_YES' },
  ],
  showRadio: 'WHETHER_YES',
  children,
  rules: { required: NOT_CHOSEN, validate },
});

/**
 * The walk-around takes number 1, so the question at index 0 is labelled A-2.
 */
const safetyItems = (walkAround: string): FormFieldItem<CheckValues>[] => [
  {
    type: 'muilityUpload',
    name: 'safeCheckPhoto',
    label: `A-1、${walkAround}`,
    onlyCamera: true,
    limit: 30,
    rules: { required: TOO_FEW_PHOTOS, validate: validateWalkAround },
  },
  ...SAFETY_QUESTIONS.map((safety, index) =>
    question({ ...safety, label: `A-${index + 2}、${safety.text}` }, [remark], validateRemark),
  ),
];

/**
 * The tyre question follows the usual good or bad pattern. The spare tyre question stores the
 * count itself as its value, and '1' and '2' are the choices that reveal the photo field.
 */
const assetItems: FormFieldItem<CheckValues>[] = [
  question(
    { name: 'assetsCheckTire', label: `Z-1、${AssetsOptions[0]}`, good: '正常', bad: '不正常' },
    [photos(2), remark],
    validateTire,
  ),
  {
    type: 'switchRadio',
    name: 'assetsCheckSpareTire',
    label: `Z-2、${AssetsOptions[1]}`,
    options: ['0', '1', '2'].map((count) => ({ label: count, value: count })),
    showRadio: '1',
    showRadio2: '2',
    needUploadPhoto: true,
    children: [photos(2)],
    rules: { required: NOT_CHOSEN, validate: validateCount },
  },
];

/**
 * Continues the numbering of the server's items: after three of them it is W-4, and without any it
 * is W-1.
 */
const specialItem = (serverItemCount: number): FormFieldItem<CheckValues> => ({
  type: 'checkbox',
  name: 'whichException',
  label: `W-${serverItemCount + 1}、${SpecialOptions}`,
  options: [
    { label: '无异常', value: EXCEPTION.none },
    { label: '车头异常', value: EXCEPTION.head },
    { label: '车挂异常', value: EXCEPTION.trailer },
  ],
  rules: { required: NOT_CHOSEN, validate: validateExceptionCheckbox },
});

export function formItems({
  hasSafety,
  hasAssets,
  walkAround,
  checkItems,
}: Questionnaire): FormFieldItem<CheckValues>[] {
  // Labels count from 1 but names from 0, so W-1 is the field `item0`. Both follow the order that
  // `serverQuestions` gives.
  const serverItems = serverQuestions(checkItems).map(({ name, text }, index) =>
    question({ name, label: `W-${index + 1}、${text}` }, [photos(15), remark], validateTire),
  );
  return [
    ...(hasSafety ? safetyItems(walkAround) : []),
    ...(hasAssets ? assetItems : []),
    ...serverItems,
    specialItem(serverItems.length),
  ];
}
