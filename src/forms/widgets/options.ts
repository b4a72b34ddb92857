import type { SelectOption as CoreOption } from '@/core/helpers/options';

export type OptionValue = string | number;

/** Values are compared strictly: 1 and '1' are different options. */
export type SelectOption<Value extends OptionValue = OptionValue> = CoreOption<Value>;

export const findOption = <Option extends SelectOption>(
  options: readonly Option[] | null | undefined,
  value: unknown,
) => options?.find((option) => option.value === value);

/** Appends the value, or removes it when the list holds it, so the list keeps the order of checking. */
export const toggleValue = <Value>(values: readonly Value[], value: Value): Value[] =>
  values.includes(value) ? values.filter((held) => held !== value) : [...values, value];
