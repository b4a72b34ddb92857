/*
 * Lays out one row of the sign-in forms: an optional label, an optional divider, the text field
 * and an optional control at the end. It holds no text itself; value and onChangeText pass through
 * to the field.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

/**
 * SubmitBtn and the Policy row use it too, which keeps them in line with the fields.
 */
export const FORM_WIDTH = 300;

interface Props extends TextInputProps {
  label?: string;
  labelWidth?: number;
  showLabelBorder?: boolean;
  /** A control at the row's right end. */
  extra?: ReactNode;
}

/**
 * field is spread last, so a caller can override these defaults, and a style passed in replaces
 * styles.field altogether. With the divider the gap is 10 + 1 + 10 = 21, without it 20.
 */
export function Input({ label, labelWidth, showLabelBorder, extra, ...field }: Props) {
  return (
    <View style={styles.row}>
      {label ? (
        <Text style={[styles.label, { width: labelWidth, marginRight: showLabelBorder ? 10 : 20 }]}>{label}</Text>
      ) : null}
      {showLabelBorder ? <View style={styles.divider} /> : null}
      <TextInput
        aria-label={field.placeholder}
        placeholderTextColor="#D4D7DE"
        autoCapitalize="none"
        style={styles.field}
        {...field}
      />
      {extra}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: FORM_WIDTH,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: size.hairlineWidth,
    borderBottomColor: color.border.split,
  },
  label: { fontSize: 18 },
  divider: { width: 1, height: 16, marginRight: 10, backgroundColor: color.border.split },
  field: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 18, color: color.font.textMain },
});
