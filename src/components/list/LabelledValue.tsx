/*
 * Lays a label and a value side by side on one text baseline, so they line up even when callers
 * give them different font sizes.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { color, size } from '../theme';

interface Props {
  label: string;
  /**
   * Drawn inside a `Text`, so it should be text or something that can sit inline.
   */
  value: ReactNode;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** A grey label, and a value that takes the rest of the line. */
export function LabelledValue({ label, value, style, labelStyle, valueStyle }: Props) {
  // The callers' styles come last and so override the defaults.
  return (
    <View style={[styles.line, style]}>
      <Text style={[styles.label, labelStyle]}>{label}</Text>
      <Text style={[styles.value, valueStyle]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline' },
  label: { fontSize: size.minor, color: color.font.textTips },
  value: { flex: 1, fontSize: size.minor },
});
