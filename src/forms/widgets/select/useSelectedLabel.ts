import { useState } from 'react';
import { findOption, type OptionValue, type SelectOption } from '../options';

/**
 * The label of the option that carries the value, else of a matching default option, else the empty text.
 * While the value stays, so does its label, also when a later option list lacks it.
 */
export function useSelectedLabel(
  value: OptionValue | null | undefined,
  options: readonly SelectOption[] | null | undefined,
  defaultOption?: Partial<SelectOption>,
): string {
  const [known, setKnown] = useState({ value, label: '' });
  const isSameValue = Object.is(known.value, value);
  const defaultLabel = value !== undefined && defaultOption?.value === value ? defaultOption.label : undefined;
  const found = value === '' ? '' : (findOption(options, value)?.label ?? defaultLabel);
  const label = found ?? (isSameValue ? known.label : '');
  if (!isSameValue || known.label !== label) setKnown({ value, label });
  return label;
}
