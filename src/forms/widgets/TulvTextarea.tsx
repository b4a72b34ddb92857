/*
 * Wraps a multi-line input in a box of fixed height and lays a character counter over its bottom
 * corner. A disabled field swaps the input for `LockedText` and lets the box grow with the text.
 * The legacy variant adds only a count of its own, which it passes down in place of the text's
 * length.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { LockedText } from './LockedText';

export interface TulvTextareaProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  value?: string | null;
  onChangeText: (text: string) => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** What the counter shows instead of the value's length; `null` hides the counter. */
  count?: number | null;
}

/** A multi-line input; with `maxLength` it counts the characters in its corner. */
export function TulvTextarea({ value, maxLength, disabled, containerStyle, count, ...input }: TulvTextareaProps) {
  const text = value ?? '';
  // A `maxLength` of 0 counts as no limit and hides the counter. A `count` of 0 is still shown,
  // since only null hides it and only null or undefined gives way to the length.
  const hasCounter = Boolean(maxLength) && count !== null;
  const Input = disabled ? LockedText : TextInput;
  // The remaining props are spread last, so a caller's `style` replaces the whole input style,
  // including the room left for the counter.
  return (
    <View style={[styles.box, containerStyle, disabled && styles.growing]}>
      <Input
        multiline
        value={text}
        maxLength={maxLength || undefined}
        textAlignVertical="top"
        placeholderTextColor={color.input.placeholder}
        style={[styles.input, hasCounter && styles.aboveCounter]}
        {...input}
      />
      {hasCounter ? <Text style={styles.counter}>{`${count ?? text.length}/${maxLength}`}</Text> : null}
    </View>
  );
}

/** The first library's text area, whose counter follows the user's own edits only. */
export function LegacyTextarea({ onChangeText, ...textarea }: Omit<TulvTextareaProps, 'count'>) {
  // Starts at 0 even when the field opens with text: "abc" with a limit of 200 reads 0/200, and
  // typing one more character makes it 4/200.
  const [count, setCount] = useState(0);
  const handleEdit = (text: string) => {
    setCount(text.length);
    onChangeText(text);
  };
  return <TulvTextarea {...textarea} count={count} onChangeText={handleEdit} />;
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 120 },
  growing: { height: 'auto' },
  input: {
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: 0,
    paddingVertical: 12,
    fontSize: size.main,
    color: color.font.textMain,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  aboveCounter: { paddingBottom: 0, marginBottom: 28 },
  counter: { position: 'absolute', right: 2, bottom: 8, fontSize: size.minor, color: '#999999' },
});
