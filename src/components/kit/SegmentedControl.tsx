/*
 * Draws a row of equally wide segments inside one rounded frame and fills the one equal to
 * `value`. It keeps no state: a press only hands the option's text to `onChange`, and the filling
 * moves once the parent passes that text back as `value`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { color as palette, size } from '../theme';
import { Pressable } from './Pressable';

export type SegmentedControlProps = {
  /**
   * Each text is also its segment's key, so the texts must differ.
   */
  options: readonly string[];
  value?: string | null;
  onChange: (value: string) => void;
  color?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function SegmentedControl({
  options,
  value,
  onChange,
  color = palette.navy,
  disabled,
  style,
}: SegmentedControlProps) {
  return (
    <View role="radiogroup" style={[styles.control, { borderColor: color }, disabled && styles.disabled, style]}>
      {options.map((option, index) => {
        // With a null, missing or unlisted `value` no segment is filled.
        const selected = option === value;
        return (
          <Pressable
            key={option}
            role="radio"
            aria-checked={selected}
            disabled={disabled}
            onPress={() => onChange(option)}
            style={[
              styles.segment,
              index > 0 && styles.divided,
              { borderColor: color },
              selected && { backgroundColor: color },
            ]}
          >
            <Text numberOfLines={1} style={[styles.text, { color: selected ? palette.font.textInBg : color }]}>
              {option}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * `overflow` clips the square fill of an end segment to the frame's rounded corners.
 */
const styles = StyleSheet.create({
  control: { flexDirection: 'row', borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  segment: { flex: 1, height: 36, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  divided: { borderLeftWidth: 1 },
  text: { fontSize: size.minor },
  disabled: { opacity: 0.5 },
});
