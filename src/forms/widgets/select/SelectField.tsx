import { useRef, useState } from 'react';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import { findOption, type OptionValue, type SelectOption } from '../options';
import { PickerRow, type PickerRowProps } from '../PickerRow';
import { SelectSegmentedPicker, type SelectSegmentedPickerHandle } from './SelectSegmentedPicker';
import type { Selections } from './selection';
import { useSelectedLabel } from './useSelectedLabel';

type Options = readonly SelectOption[] | null | undefined;

/** What a screen may set on any select, whichever form holds it. */
export interface SelectSettings {
  /** Absent while they are still loading. */
  options?: Options;
  defaultOption?: Partial<SelectOption>;
  defaultSelections?: Selections;
  separate?: string;
  placeholder?: string;
  disabled?: boolean;
  onValueChange?(selections: Selections): void;
}

export interface SelectFieldProps
  extends SelectSettings,
    Omit<PickerRowProps, 'text' | 'onPress' | 'onPressIn' | 'hideText'> {
  value: OptionValue | null | undefined;
  onConfirm: (values: OptionValue[], labels: string) => void;
  isView?: boolean;
  /** Awaited before the sheet opens; a list that it gives replaces the options. */
  onBeforeOpen?: () => Options | Promise<Options>;
}

/** The row and sheet of every select. It never writes by itself: the variants decide what a form holds. */
export function SelectField({
  value,
  options: givenOptions,
  defaultOption,
  defaultSelections,
  separate,
  isView,
  onBeforeOpen,
  onValueChange,
  onConfirm,
  ...row
}: SelectFieldProps) {
  const sheet = useRef<SelectSegmentedPickerHandle>(null);
  // Screens rebuild their option lists on every display, so only other content outdates a loaded list.
  const [loaded, setLoaded] = useState<{ options: Options; replaces: string }>();
  const options = loaded && loaded.replaces === JSON.stringify(givenOptions) ? loaded.options : givenOptions;
  const label = useSelectedLabel(value, options, defaultOption);

  if (isView) return <Text style={common.formContent}>{label}</Text>;

  const show = () => sheet.current?.show();
  const loadAndShow = async () => {
    try {
      const fresh = await onBeforeOpen?.();
      if (Array.isArray(fresh)) setLoaded({ options: fresh, replaces: JSON.stringify(givenOptions) });
      setTimeout(show, 0);
    } catch (error) {
      console.warn('[Select] the options could not be loaded', error);
    }
  };
  // A browser reports the press-in of a brief tap only to a control that also listens for presses.
  const opening = onBeforeOpen ? { onPressIn: loadAndShow, onPress: () => {} } : { onPress: show };
  const chosen = findOption(options, value);

  return (
    <>
      <PickerRow {...row} text={label} {...opening} />
      <SelectSegmentedPicker
        ref={sheet}
        data={options}
        columns={1}
        separate={separate}
        options={{ defaultSelections: chosen ? { col_1: chosen.value } : defaultSelections }}
        onValueChange={onValueChange}
        onConfirm={onConfirm}
      />
    </>
  );
}
