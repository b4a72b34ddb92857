/*
 * Adapts the shared select row to a form that holds a list: the held value is reduced to one bare
 * value for display, and a confirmed choice goes back as a list. A default option is reported
 * through the same `onChange`, and clearing reports `null`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { OptionValue } from '../options';
import { SelectField, type SelectFieldProps, type SelectSettings } from './SelectField';
import { currentValue, type SelectValue } from './selection';
import { useDefaultOption } from './useDefaultOption';

export interface SelectProps
  extends SelectSettings,
    Pick<
      SelectFieldProps,
      'isView' | 'onBeforeOpen' | 'numberOfLines' | 'containerStyle' | 'textStyle' | 'accessibilityLabel'
    > {
  value?: SelectValue;
  /** Receives a list of the one chosen value, or `null` from the clear control. */
  onChange(value: OptionValue[] | null): void;
  onOk?(values: OptionValue[]): void;
  showClear?: boolean;
  labelStyle?: StyleProp<ViewStyle>;
}

export function Select({ value, onChange, onOk, showClear, labelStyle, ...field }: SelectProps) {
  const current = currentValue(value);
  // Passes through `onChange` alone, so choosing a default does not run `onOk`.
  useDefaultOption(field.defaultOption, (chosen) => onChange([chosen]));
  return (
    <SelectField
      {...field}
      value={current}
      lineStyle={labelStyle}
      onClear={showClear && current && !field.disabled ? () => onChange(null) : undefined}
      onConfirm={(values) => {
        // The form receives the new value before `onOk` runs.
        onChange(values);
        onOk?.(values);
      }}
    />
  );
}
