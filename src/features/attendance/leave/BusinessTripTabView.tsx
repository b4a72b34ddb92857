/*
 * Draws the business trip application: a place of departure, up to three destinations and a
 * reason, after the two days that LeaveForm puts first. useRowKeys owns which destination rows
 * exist, while the form holds their texts under names made from the row keys. Both meet again in
 * bodyOf, which reads the texts in row order. The departure can be typed or filled in from the
 * current location.
 */
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useMap } from '@/core/location/useMap';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { address } from '@/icons/fields';
import { insertBusinessTrip } from '../api';
import { FieldButton } from '../FieldButton';
import { type RowKeys, useRowKeys } from '../useRowKeys';
import type { LeaveValues } from './LeaveForm';
import { LeaveTabView } from './LeaveTabView';

const MAX_DESTINATIONS = 3;
const REQUIRED_TEXT = { placeholder: '请填写', rules: { required: '请输入' } };

/**
 * The const assertion keeps the template literal type, which LeaveValues accepts as a field name;
 * a plain string would not fit.
 */
const destinationName = (key: number) => `destination_${key}` as const;

function destinationField(rows: RowKeys, key: number): FormFieldItem<LeaveValues> {
  // Only the last row offers to add, and only below the limit; the others remove themselves. With
  // keys [0, 1] row 1 adds and row 0 removes; with three rows each one removes.
  const adds = rows.keys.length < MAX_DESTINATIONS && key === rows.keys.at(-1);
  const label = `目的地${key + 1}`;
  return {
    name: destinationName(key),
    label,
    placeholder: '请填写目的地',
    rules: { required: '请填写目的地' },
    extra: (
      <FieldButton label={adds ? '添加目的地' : `删除${label}`} onPress={adds ? rows.add : () => rows.remove(key)}>
        <Text style={styles.sign}>{adds ? '+' : '--'}</Text>
      </FieldButton>
    ),
  };
}

export function BusinessTripTabView() {
  const rows = useRowKeys(MAX_DESTINATIONS);
  const { getCurrentLocationPromise } = useMap();

  function formItems({ getValues, setValue }: UseFormReturn<LeaveValues>): FormFieldItem<LeaveValues>[] {
    async function fillSource() {
      // Kept to compare after the wait: finding a location takes time, and text the driver enters
      // meanwhile wins over the fix.
      const before = getValues('sourceAddress');
      // The position source has told the driver of its own failures.
      const fix = await getCurrentLocationPromise().catch(() => undefined);
      const isTypedMeanwhile = getValues('sourceAddress') !== before;
      // Validating here lets an earlier required error go away, since setValue alone does not
      // check the field.
      if (fix?.address && !isTypedMeanwhile) setValue('sourceAddress', fix.address, { shouldValidate: true });
    }
    const locate = (
      <FieldButton label="使用当前位置" onPress={fillSource}>
        <Icons xml={address} size={24} />
      </FieldButton>
    );
    return [
      { name: 'sourceAddress', label: '出发地', extra: locate, ...REQUIRED_TEXT },
      ...rows.keys.map((key) => destinationField(rows, key)),
      { name: 'reason', type: 'input', label: '出差原因', ...REQUIRED_TEXT },
    ];
  }

  return (
    <LeaveTabView
      applyType="BUSINESS_TRIP"
      formItems={formItems}
      send={insertBusinessTrip}
      bodyOf={(period, values) => ({
        ...period,
        sourceAddress: values.sourceAddress,
        destAddress: rows.keys.map((key) => values[destinationName(key)]).join('|'),
        reason: values.reason,
      })}
    />
  );
}

const styles = StyleSheet.create({
  sign: { width: 24, textAlign: 'center', fontSize: size.H3, color: color.font.textLink },
});
