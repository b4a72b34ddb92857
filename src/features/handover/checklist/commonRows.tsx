/*
 * Builds the form rows that belong to no check: the parties, the place and the remarks. Each takes
 * its initial value from the record.
 */
import { Icons } from '@/components/Icons';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import type { InputField, TextareaField } from '@/forms/FormFieldItem';
import { address } from '@/icons/fields';
import type { HandoverRecord } from '../types';

const PARTY_LABELS = { transferorName: '移交人', receiverName: '接收人' };

/**
 * Display only: the request body takes the names from the record and not from this field.
 */
export const partyRow = (record: HandoverRecord, name: keyof typeof PARTY_LABELS): InputField => ({
  name,
  label: PARTY_LABELS[name],
  disabled: true,
  initValue: record[name],
  rules: { required: '请填写' },
});

/**
 * The field itself is disabled. With onLocate the icon becomes a button that runs it, and without
 * it the icon is mere decoration.
 */
export function placeRow(record: HandoverRecord, onLocate?: () => void): InputField {
  const icon = <Icons xml={address} size={24} />;
  return {
    name: 'handoverPlace',
    label: '交接地点',
    placeholder: '请输入发生地点',
    multiline: true,
    disabled: true,
    initValue: record.handoverPlace,
    extra: onLocate ? (
      <TouchableOpacityEm aria-label="定位" onPress={onLocate}>
        {icon}
      </TouchableOpacityEm>
    ) : (
      icon
    ),
  };
}

/**
 * The name is both the record property that is read and the form key under which the body finds
 * the text.
 */
export const remarkRow = (
  record: HandoverRecord,
  name: 'transferorRemark' | 'receiverRemark',
  label: string,
): TextareaField => ({
  type: 'textarea',
  name,
  label,
  placeholder: '如有异常可在备注里说明异常原因及破损程度',
  maxLength: 200,
  initValue: record[name],
});
