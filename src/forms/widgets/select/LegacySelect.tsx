import { useEffect, useEffectEvent } from 'react';
import { findOption, type OptionValue } from '../options';
import type { SelectProps } from './Select';
import { SelectField, type SelectSettings } from './SelectField';
import { currentValue } from './selection';
import { useDefaultOption } from './useDefaultOption';

export interface LegacySelectProps
  extends SelectSettings,
    Pick<SelectProps, 'value' | 'onOk' | 'isView' | 'accessibilityLabel'> {
  onChange(value: OptionValue[] | ''): void;
}

/** The first library's select. It writes its value back in list form as soon as an option carries it. */
export function LegacySelect({ value, onChange, onOk, ...field }: LegacySelectProps) {
  const current = currentValue(value);
  const settled = current === '' ? '' : findOption(field.options, current)?.value;
  const writeBack = useEffectEvent((held: OptionValue) => onChange(held === '' ? '' : [held]));
  useEffect(() => {
    if (settled !== undefined) writeBack(settled);
  }, [settled]);
  useDefaultOption(field.defaultOption, (chosen) => onChange([chosen]));

  return (
    <SelectField
      {...field}
      value={current}
      onConfirm={(values) => {
        onChange(values);
        onOk?.(values);
      }}
    />
  );
}
