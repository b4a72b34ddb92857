/*
 * Lays out a form field: an optional label, a bordered row with the input and an optional extra,
 * and an optional message. The text itself stays with the caller, whose remaining props go
 * straight to the input.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

/**
 * Exported so that a caller can give its message the same red as the border.
 */
export const ERROR_COLOR = '#f5222d';

interface Props extends TextInputProps {
  /**
   * Also names the input for screen readers; without it the placeholder does.
   */
  label?: string;
  /**
   * Only draws the star, and that inside the label, so it shows nothing without a `label`; no
   * entry is checked here.
   */
  required?: boolean;
  /** The message of a bad entry. */
  error?: ReactNode;
  /** Stands in the box, right of the text. */
  extra?: ReactNode;
}

/** A bordered input with its label above and its message below. */
export function TextBox({ label, required, error, extra, ...input }: Props) {
  // `input` is spread after the defaults, so a caller's prop wins, and a `style` replaces the
  // default one whole. `error` is placed directly in a `View`, so text must come wrapped in a text
  // component.
  return (
    <View style={styles.field}>
      {label ? (
        <Text>
          {required ? <Text style={styles.mark}>* </Text> : null}
          {label}
        </Text>
      ) : null}
      <View style={[styles.box, input.editable === false && styles.lockedBox, Boolean(error) && styles.wrongBox]}>
        <TextInput
          aria-label={label ?? input.placeholder}
          autoCapitalize="none"
          placeholderTextColor={color.input.placeholder}
          style={styles.input}
          {...input}
        />
        {extra}
      </View>
      {error}
    </View>
  );
}

/**
 * A locked box changes its background and a wrong one its border, so both can show at once.
 * `minWidth: 0` lets the input shrink to leave room for `extra`.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  mark: { color: color.font.textEmphasisTips },
  box: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
  lockedBox: { backgroundColor: color.upload.background },
  wrongBox: { borderColor: ERROR_COLOR },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: size.main, color: color.font.textMain },
});
