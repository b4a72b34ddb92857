/*
 * Builds the inspection form's schema for adding, editing or viewing; the type decides which
 * fields are locked.
 */
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { enumOption } from '@/core/helpers/options';
import type { XFormEntry, XFormProperties, XFormRules } from '@/forms/schema/types';
import { amountPattern, plateField, schemaOf } from '../shared/fields';
import type { DetailType, ItemNumber } from './types';

const yesOrNo = (label: string): XFormEntry => ({
  label,
  widgetName: 'radio',
  options: [WHETHER_YES, WHETHER_NO].map(enumOption),
});

/**
 * Without `rules` the field accepts any text, as the repair items do.
 */
const text = (label: string, rules?: XFormRules): XFormEntry => ({
  label,
  widgetName: 'input',
  rules,
  props: { placeholder: `请输入${label}` },
});

export function getFormSchema(type: DetailType) {
  const photo = (label: string): XFormEntry => ({ label, widgetName: 'upload', props: { disabled: type === 'view' } });
  // Field names are put together from the number: `item(2)` gives `repairItem2`, `repairExp2` and
  // `repairAnnex2`. They must match the keys of the form's values.
  const item = (n: ItemNumber): XFormProperties => ({
    [`repairItem${n}`]: text(`整改项目${n}`),
    [`repairExp${n}`]: text(`整改费${n}`, { pattern: amountPattern }),
    [`repairAnnex${n}`]: photo(`附件${n}`),
  });

  // The plate can be entered only for a new inspection, while photos stay open in editing as well.
  return schemaOf({
    carId: plateField(
      '车牌号',
      { placeholder: '请输入车牌号', disabled: type !== 'add' },
      { required: '请输入车牌号' },
    ),
    isContainer: yesOrNo('是否有吊箱'),
    ...item(1),
    ...item(2),
    ...item(3),
    isPass: yesOrNo('是否年审通过'),
    vehicleLicenseFirstAnnex: photo('行驶证正本照片'),
    vehicleLicenseSecondAnnex: photo('行驶证副本照片'),
  });
}
