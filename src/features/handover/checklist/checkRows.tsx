import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { enumOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { HandoverRecord } from '../types';
import { type Check, checksOf, storedCheck, TANK, type VehiclePart } from './checks';
import { TankFigures } from './TankFigures';

export const YES_OR_NO = [WHETHER_YES, WHETHER_NO].map(enumOption);

const ONE_DIGIT = { value: /^[0-9]$/, message: '请输入0-9的正整数' };
const TANK_PHOTO_TITLE = '拍照（请拍油表）';

/** The answers and vehicles chosen since the form was filled from its record, by form key. */
export type Choices = Partial<Record<string, string>>;

export interface CheckRowInputs {
  record: HandoverRecord;
  choices?: Choices;
  /** Who looks at the rows: the driver who fills them in, one who only views them, or the receiver. */
  reader: 'editor' | 'viewer' | 'receiver';
  isPickUp?: boolean;
  oneDigitCounts?: boolean;
}

/** A read-only photo row has no add tile, so without photos it would be a bare title. */
const photoList = (name: string, title: string, fileIds: string[], limit: number, disabled: boolean) =>
  ({
    type: 'muilityUpload',
    name,
    title,
    limit,
    initValue: fileIds,
    disabled,
    hide: disabled && fileIds.length === 0,
  }) as const;

function rowsOfCheck(part: VehiclePart, check: Check, inputs: CheckRowInputs): FormFieldItem[] {
  const { record, choices = {}, reader, oneDigitCounts } = inputs;
  const { key, name, label } = check;
  const stored = storedCheck(record, part, check);
  const fileIds = finishedFileIds(stored.annexList);
  const disabled = reader !== 'editor';
  const isFaulty = (choices[name] ?? stored.whether) === WHETHER_NO.name;
  // Always stated, even as false: the form keeps a rule that is merely left out later.
  const photosRequired = isFaulty && !part.photoNotRequired.includes(key) && '照片不能为空';

  const answer: FormFieldItem = {
    type: 'radio',
    name,
    label,
    disabled,
    options: YES_OR_NO,
    handoverType: part.content,
    initValue: stored.whether,
    rules: { required: part.unansweredMessage },
    extra: key === TANK ? <TankFigures carId={choices.carId ?? record.carId} /> : undefined,
  };
  const explanation: FormFieldItem = {
    name: `${name}Explain`,
    disabled,
    initValue: stored.explain,
    rules: { required: '请填写说明' },
    ...(reader === 'receiver' ? { label: '原因' } : { label: '说明', placeholder: `请填写${label}说明` }),
  };
  const count: FormFieldItem = {
    name: `${name}Number`,
    label: '数量',
    disabled,
    keyboardType: 'numeric',
    initValue: String(stored.number ?? ''),
    rules: { required: '数量不能为空', ...(oneDigitCounts && { pattern: ONE_DIGIT }) },
  };
  const photos: FormFieldItem = {
    ...photoList(`${name}Photos`, '照片', fileIds, 4, disabled),
    rules: { required: photosRequired },
  };
  const gaugePhoto: FormFieldItem =
    reader === 'receiver'
      ? photoList(`${name}Photos`, TANK_PHOTO_TITLE, fileIds, 1, true)
      : {
          type: 'singleUpload',
          name: `${name}Photos`,
          title: TANK_PHOTO_TITLE,
          disabled,
          newOptions: { onlyCamera: true },
          initValue: fileIds[0],
          rules: { required: photosRequired || '请拍照' },
        };

  return [
    answer,
    ...(isFaulty ? [explanation] : []),
    ...(part.counted.includes(key) ? [count] : []),
    key === TANK ? gaugePhoto : photos,
  ];
}

function acceptanceRow(part: VehiclePart, { record, reader }: CheckRowInputs): FormFieldItem {
  const fileId = record[part.details]?.acceptanceForm;
  return {
    type: 'singleUpload',
    ...part.acceptanceForm,
    disabled: reader !== 'editor',
    initValue: typeof fileId === 'string' ? fileId : '',
    rules: { required: '请拍照' },
  };
}

/** The rows of one vehicle's checks, shaped by their answers: a "否" asks for an explanation and mostly for photos. */
export function checkRows(part: VehiclePart, inputs: CheckRowInputs): FormFieldItem[] {
  const { isPickUp = false } = inputs;
  const rows = checksOf(part, isPickUp).flatMap((check) => rowsOfCheck(part, check, inputs));
  return isPickUp ? [...rows, acceptanceRow(part, inputs)] : rows;
}
