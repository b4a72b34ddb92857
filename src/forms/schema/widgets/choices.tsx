/*
 * Fits the drop-down, radios, checkboxes, segments and city field to form entries. Each takes its
 * value from the form and reports a choice through `onChange`. The drop-down and the radios share
 * a hook that reduces the value to a single one, writes that back, applies the default option and
 * finds the label that stands in for the control in a read-only form.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SegmentedControl, type SegmentedControlProps } from '@/components/kit/SegmentedControl';
import { size } from '@/components/theme';
import { CheckBoxGroup, RadioGroup } from '../../widgets/ChoiceGroups';
import { CityPicker as CityField, type CityPickerProps } from '../../widgets/city/CityPicker';
import { findOption, type OptionValue, type SelectOption } from '../../widgets/options';
import { Suffix } from '../../widgets/Suffix';
import { SelectField, type SelectSettings } from '../../widgets/select/SelectField';
import { currentValue } from '../../widgets/select/selection';
import { useDefaultOption } from '../../widgets/select/useDefaultOption';
import { useSelectedLabel } from '../../widgets/select/useSelectedLabel';
import type { XFormWidgetProps } from '../types';
import { optionsOf, segmentsOf } from './optionsOf';
import { type Lockable, PlainValue, ROW_HEIGHT, settingsOf, useWriteBack } from './widgetBasics';

interface SingleChoiceProps extends XFormWidgetProps<OptionValue | OptionValue[]>, Lockable {
  /** Chosen at first display and whenever it changes. */
  defaultOption?: Partial<SelectOption>;
}

/** A value given as a list counts by its first element, and the form is told so once an option carries it. */
function useSingleChoice(props: SingleChoiceProps) {
  const options = optionsOf(props.schema);
  const current = currentValue(props.value);
  // With [3, 5] held and an option of value 3, the form is given 3. While no option carries 3, as
  // before the options have arrived, the list is passed on whole, so 5 is not lost too early.
  useWriteBack(findOption(options, current) ? current : props.value, props);
  useDefaultOption(props.defaultOption, props.onChange);
  return { options, current, label: useSelectedLabel(current, options, props.defaultOption) };
}

interface SelectProps extends SingleChoiceProps, Omit<SelectSettings, 'options'> {
  showClear?: boolean;
  /** Draws in the chevron's place. */
  extra?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Hears of each confirmation, even when the form is not given the value.
   */
  onOk?(values: OptionValue[], labels: string): void;
}

export function Select(props: SelectProps) {
  const { options, current, label } = useSingleChoice(props);
  // `field` is spread first below, so the options, value and handlers set there win over settings
  // of the same name.
  const { isView, showClear, extra, onOk, ...field } = settingsOf(props);
  // Must follow the hook: its write-back and default option also work for a read-only field, and
  // the order of hooks stays the same when the lock changes.
  if (isView || props.readOnly) return <PlainValue value={label} />;

  // Names the empty values one by one, because a plain truth test would treat a chosen 0 as
  // nothing to clear.
  const canClear = showClear && current !== undefined && current !== null && current !== '';
  const confirm = (values: OptionValue[], labels: string) => {
    // The form takes the first value only, and only if an option carries it; `onOk` gets the full
    // list either way.
    if (findOption(options, values[0])) props.onChange(values[0]);
    onOk?.(values, labels);
  };
  return (
    <SelectField
      {...field}
      accessibilityLabel={props.schema.label}
      minHeight={ROW_HEIGHT}
      options={options}
      value={current}
      onConfirm={confirm}
      onClear={canClear ? () => props.onChange(null) : undefined}
      trailing={extra && !canClear ? <Suffix>{extra()}</Suffix> : undefined}
    />
  );
}

interface RadiosProps extends SingleChoiceProps {
  innerStyle?: StyleProp<ViewStyle>;
  onValueChange?(value: OptionValue): void;
}

/**
 * Here `isView` merely disables the radios, whereas in `Select` it replaces the control by its
 * label.
 */
export function Radios(props: RadiosProps) {
  const { options, current, label } = useSingleChoice(props);
  if (props.readOnly) return <PlainValue value={label} />;
  return (
    <RadioGroup
      accessibilityLabel={props.schema.label}
      options={options}
      value={current}
      disabled={props.isView || props.disabled}
      style={styles.group}
      itemStyle={props.innerStyle}
      textStyle={styles.radioLabel}
      onChange={(value) => {
        // The form's handler runs before the entry's listener, so whatever the listener writes to
        // the form comes last and stays.
        props.onChange(value);
        props.onValueChange?.(value);
      }}
    />
  );
}

interface CheckBoxsProps extends XFormWidgetProps<OptionValue[]> {
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * When the last box is unchecked the form receives undefined instead of an empty list.
 */
export function CheckBoxs({ schema, value, onChange, readOnly, disabled, textStyle }: CheckBoxsProps) {
  return (
    <CheckBoxGroup
      accessibilityLabel={schema.label}
      options={optionsOf(schema)}
      value={value}
      disabled={disabled || readOnly}
      style={styles.group}
      textStyle={textStyle}
      onChange={(checked) => onChange(checked.length > 0 ? checked : undefined)}
    />
  );
}

type SegmentsProps = XFormWidgetProps<string> & Pick<SegmentedControlProps, 'color' | 'disabled' | 'style'>;

/**
 * A segment's text is itself the value. The lock is set after the spread, so a `disabled` of false
 * in the entry does not open a read-only form.
 */
export function Segments(props: SegmentsProps) {
  const { schema, value, onChange, readOnly, disabled } = props;
  useWriteBack(value, props);
  return (
    <View style={styles.segments}>
      <SegmentedControl
        {...settingsOf(props)}
        options={segmentsOf(schema)}
        value={value}
        onChange={onChange}
        disabled={disabled || readOnly}
      />
    </View>
  );
}

type CityProps = XFormWidgetProps<CityPickerProps['value']> & Lockable & Pick<CityPickerProps, 'labelInValue'>;

/**
 * `disabled` and `isView` reach the field through the entry's settings, apart from the form's
 * read-only flag.
 */
export function CityPicker(props: CityProps) {
  const { schema, value, onChange, readOnly } = props;
  return (
    <CityField
      {...settingsOf(props)}
      accessibilityLabel={schema.label}
      value={value}
      onChange={onChange}
      readOnly={readOnly}
    />
  );
}

const styles = StyleSheet.create({
  group: { minHeight: ROW_HEIGHT },
  radioLabel: { fontSize: size.main },
  segments: { minHeight: ROW_HEIGHT, justifyContent: 'center' },
});
