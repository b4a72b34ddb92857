/*
 * Draws options as radios or checkboxes and keeps no state of its own. The choice comes in as
 * `value`, a press goes out through `onChange`, and the mark moves only when the parent passes the
 * new value back. Both groups share their layout and style props, and a missing option list draws
 * no items.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CheckBox } from '@/components/kit/CheckBox';
import { type OptionValue, type SelectOption, toggleValue } from './options';
import { Radio } from './Radio';

interface GroupProps<Option> {
  options: readonly Option[] | null | undefined;
  disabled?: boolean;
  direction?: 'row' | 'column';
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface RadioGroupProps extends GroupProps<SelectOption> {
  /**
   * Compared strictly: "1" does not check the option whose value is 1.
   */
  value: unknown;
  onChange: (value: OptionValue) => void;
  /** Drawn after the radios. */
  children?: ReactNode;
}

/**
 * Option values also serve as React keys, so they must be unique within a group.
 */
export function RadioGroup({ options, value, onChange, direction = 'row', children, ...group }: RadioGroupProps) {
  return (
    <View role="radiogroup" aria-label={group.accessibilityLabel} style={[styles[direction], group.style]}>
      {options?.map((option) => (
        <Radio
          key={option.value}
          checked={option.value === value}
          disabled={group.disabled}
          style={[styles.item, group.itemStyle]}
          textStyle={group.textStyle}
          onPress={() => onChange(option.value)}
        >
          {option.label}
        </Radio>
      ))}
      {children}
    </View>
  );
}

/**
 * The extra style comes after the group's `itemStyle`, so it wins for its own box.
 */
export interface CheckBoxOption extends SelectOption {
  checkBoxItemsStyle?: StyleProp<ViewStyle>;
}

interface CheckBoxGroupProps extends GroupProps<CheckBoxOption> {
  /** Anything but a list counts as nothing checked. */
  value: unknown;
  /**
   * Gets the complete new list, and beside it the value of the box just pressed, whether that was
   * checked or unchecked.
   */
  onChange: (checked: OptionValue[], pressed: OptionValue) => void;
}

export function CheckBoxGroup({ options, value, onChange, direction = 'row', ...group }: CheckBoxGroupProps) {
  // A lone 3 is not read as [3]: no box is checked, and the next press starts from an empty list.
  const checked: OptionValue[] = Array.isArray(value) ? value : [];
  return (
    <View role="group" aria-label={group.accessibilityLabel} style={[styles[direction], group.style]}>
      {options?.map((option) => (
        <CheckBox
          key={option.value}
          checked={checked.includes(option.value)}
          disabled={group.disabled}
          style={[styles.item, group.itemStyle, option.checkBoxItemsStyle]}
          textStyle={group.textStyle}
          onChange={() => onChange(toggleValue(checked, option.value), option.value)}
        >
          {option.label}
        </CheckBox>
      ))}
    </View>
  );
}

/**
 * A row wraps when its items run out of width, and `maxWidth` keeps a single long label within the
 * group.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', paddingVertical: 4 },
  column: { paddingVertical: 4 },
  item: { marginRight: 16, marginTop: 8, marginBottom: 8, maxWidth: '100%' },
});
