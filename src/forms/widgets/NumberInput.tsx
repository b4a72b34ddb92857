/*
 * Shows a number in a `Stepper` of fixed height and colours, aligned to the right of its slot, or
 * as plain text when disabled.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Stepper } from '@/components/kit/Stepper';
import { Text } from '@/components/Text';

export interface NumberInputSettings {
  min?: number;
  /**
   * A field that leaves this out is still bounded: the range falls back to 0 through 10, in steps
   * of 1.
   */
  max?: number;
  step?: number;
  /** Whether the number may be left empty. */
  emptied?: boolean;
  placeholder?: string;
  width?: number;
  disabled?: boolean;
}

export interface NumberInputProps extends NumberInputSettings {
  value?: number | string | null;
  /** Receives `null` only with `emptied`. */
  onChange: (value: number | null) => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function NumberInput({
  value,
  onChange,
  disabled,
  min = 0,
  max = 10,
  step = 1,
  emptied = false,
  placeholder = '',
  width = 150,
  accessibilityLabel,
  style,
}: NumberInputProps) {
  // This returns before the slot is drawn, so `style`, `width`, `placeholder` and the
  // accessibility label have no effect on a disabled field, and a null value leaves the text
  // empty.
  if (disabled) return <Text>{value}</Text>;
  return (
    <View style={[styles.slot, style]}>
      <Stepper
        label={accessibilityLabel}
        value={value}
        onChange={onChange}
        min={min}
        max={max}
        step={step}
        emptied={emptied}
        placeholder={placeholder}
        width={width}
        height={35}
        colorMax="#40c5f4"
        colorMin="#f04048"
      />
    </View>
  );
}

const styles = StyleSheet.create({ slot: { alignItems: 'flex-end' } });
