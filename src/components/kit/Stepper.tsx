/*
 * Shows a number that the parent owns and reports changes through `onChange`, from two buttons or
 * from typing. The only state is the draft, the text of an entry in progress, which hides the
 * parent's value until blur, a button press or an entry above the upper limit. Both ways in pass
 * through `clamp`, so the field may show a number that differs from the one reported.
 */
import Big from 'big.js';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color as palette, size } from '../theme';
import { Glyph } from './Glyph';
import { Pressable } from './Pressable';
import { TextInput } from './TextInput';

export type StepperProps = {
  value?: number | string | null;
  /** Receives null only with `emptied`. */
  onChange: (value: number | null) => void;
  min?: number;
  max?: number;
  step?: number;
  /** Whether the number may be left empty. */
  emptied?: boolean;
  placeholder?: string;
  disabled?: boolean;
  width?: number;
  height?: number;
  /** The buttons' colour between the limits, at the lower one and at the upper one. */
  color?: string;
  colorMin?: string;
  colorMax?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Reads a leading number, so "12.5kg" gives 12.5; null, undefined, an empty text and infinities
 * give null.
 */
function readNumber(value: StepperProps['value']) {
  const number = Number.parseFloat(String(value));
  return Number.isFinite(number) ? number : null;
}

/** A number between a minus and a plus button. Whatever is typed, only values inside the limits are reported. */
export function Stepper({
  value,
  onChange,
  min = 0,
  max = 10,
  step = 1,
  emptied = false,
  placeholder = '',
  disabled = false,
  width = 150,
  height = 35,
  color = palette.background.formBg,
  colorMin = '#f04048',
  colorMax = '#40c5f4',
  label = '数量',
  style,
}: StepperProps) {
  // What is being typed, which may be unfinished ("1.") or still too small; it gives way to the value on blur.
  const [draft, setDraft] = useState<string | null>(null);
  const clamp = (number: number) => Math.min(max, Math.max(min, number));
  // A missing value shows as the number nearest to 0 inside the limits, such as 1 for a `min` of
  // 1. A given value is not clamped here.
  const current = readNumber(value) ?? (emptied ? null : clamp(0));

  const onType = (typed: string) => {
    // A whole `step` drops the point as well, so a pasted "1.5" becomes 15.
    const text = typed.replace(Number.isInteger(step) ? /[^\d-]/g : /[^\d.-]/g, '');
    const number = readNumber(text);
    // With a `max` of 10, "25" clears the draft so that the field can show the reported 10. With a
    // `min` of 5, "3" stays visible while 5 is reported, since more digits may follow.
    setDraft(number !== null && number > max ? null : text);
    if (number !== null) onChange(clamp(number));
    else onChange(emptied ? null : clamp(0));
  };
  // Counts from the parent's value, not from the draft, and from 0 when that is empty. `Big` adds
  // in decimal: 0.2 plus 0.1 gives 0.3, not 0.30000000000000004.
  const stepBy = (amount: number) => {
    setDraft(null);
    onChange(clamp(new Big(current ?? 0).plus(amount).toNumber()));
  };

  let tint = color;
  if (current !== null && current >= max) tint = colorMax;
  else if (current !== null && current <= min) tint = colorMin;

  // Stays pressable at a limit, so that minus can report a 0 that was shown but never set.
  const button = (glyph: 'minus' | 'plus', name: string, amount: number) => (
    <Pressable
      role="button"
      aria-label={name}
      disabled={disabled}
      onPress={() => stepBy(amount)}
      style={({ pressed }) => [styles.button, { width: height, backgroundColor: tint }, pressed && styles.faded]}
    >
      <Glyph name={glyph} size={16} color={palette.icon.light} />
    </Pressable>
  );

  return (
    <View style={[styles.stepper, { width, height }, disabled && styles.faded, style]}>
      {button('minus', '减少', -step)}
      <TextInput
        aria-label={label}
        inputMode={Number.isInteger(step) ? 'numeric' : 'decimal'}
        selectTextOnFocus
        editable={!disabled}
        value={draft ?? String(current ?? '')}
        placeholder={placeholder}
        placeholderTextColor={palette.input.placeholder}
        onChangeText={onType}
        onBlur={() => setDraft(null)}
        style={styles.input}
      />
      {button('plus', '增加', step)}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row' },
  button: { alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    textAlign: 'center',
    fontSize: size.main,
    color: palette.font.textMain,
    borderTopWidth: size.hairlineWidth,
    borderBottomWidth: size.hairlineWidth,
    borderColor: palette.border.split,
    backgroundColor: palette.background.blockBg,
  },
  faded: { opacity: 0.6 },
});
