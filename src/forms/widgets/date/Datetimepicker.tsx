/*
 * Adapts `DateField` for a screen that holds the date itself: the value is turned into text in the
 * format of the mode, and the confirmed `Date` goes to the callbacks unformatted.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { common } from '@/components/theme';
import { LEGACY_TEXT_COLOR } from '../fieldStyles';
import { DateField, type DateFieldProps } from './DateField';
import { dateText } from './dateText';

export interface DatetimepickerProps
  extends Pick<
    DateFieldProps,
    'value' | 'mode' | 'placeholder' | 'disabled' | 'minimumDate' | 'maximumDate' | 'accessibilityLabel'
  > {
  onChange: (moment: Date) => void;
  onDateTimeSelected?: (moment: Date) => void;
  extra?: ReactNode;
  /**
   * Changes the row's height and text style only; locking the field is left to `disabled`.
   */
  isView?: boolean;
}

/**
 * `mode` gets its default here too, because `dateText` needs one to choose a format: half past
 * eight shows as "08:30" under 'time'.
 */
export function Datetimepicker({ mode = 'date', isView, onChange, onDateTimeSelected, ...field }: DatetimepickerProps) {
  return (
    <DateField
      {...field}
      mode={mode}
      text={dateText(field.value, mode)}
      minHeight={isView ? 0 : 35}
      textStyle={isView ? common.formContent : styles.text}
      onConfirm={(moment) => {
        onChange(moment);
        onDateTimeSelected?.(moment);
      }}
    />
  );
}

const styles = StyleSheet.create({ text: { color: LEGACY_TEXT_COLOR } });
