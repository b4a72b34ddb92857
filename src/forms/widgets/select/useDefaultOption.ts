import { useEffect, useEffectEvent } from 'react';
import type { OptionValue, SelectOption } from '../options';

/** Chooses the default option at first display and whenever its content changes. An empty record is no default. */
export function useDefaultOption(option: Partial<SelectOption> | undefined, choose: (value: OptionValue) => void) {
  const chooseDefault = useEffectEvent(({ value }: Partial<SelectOption>) => {
    if (value !== undefined && value !== null) choose(value);
  });
  const { value, label } = option ?? {};
  useEffect(() => chooseDefault({ value, label }), [value, label]);
}
