/*
 * Draws a tick mark with a label beside it, both in one touch area. The owner holds the state: a
 * press only reports the opposite of `checked`, and the mark changes once the owner passes the new
 * value back.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { color as palette } from '../theme';
import { Glyph } from './Glyph';
import type { GlyphName } from './glyphs';
import { Label } from './Label';
import { Touchable, type TouchableProps } from './Touchable';

export type CheckBoxProps = TouchableProps & {
  checked?: boolean;
  /** Called with the negation of `checked`; the box itself keeps no state. */
  onChange?: (checked: boolean) => void;
  /** Off for a read-only answer, which must stay legible. */
  dimWhenDisabled?: boolean;
  color?: string;
  size?: number;
  checkedIcon?: GlyphName | ReactElement;
  unCheckedIcon?: GlyphName | ReactElement;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * The remaining props are spread after the built-in ones, so an `onPress` among them replaces the
 * toggling and `onChange` is then not called.
 */
export function CheckBox({
  checked = false,
  onChange,
  disabled = false,
  dimWhenDisabled = true,
  color = palette.navy,
  size = 16,
  checkedIcon = 'check-square',
  unCheckedIcon = 'square-o',
  style,
  textStyle,
  children,
  ...props
}: CheckBoxProps) {
  // False or a style, given to the mark and the label alike; `style` on the row stays undimmed.
  const dimming = disabled && dimWhenDisabled && styles.dimmed;
  const icon = checked ? checkedIcon : unCheckedIcon;
  // An element given as icon is drawn as it is: `size` and `color` reach only named glyphs.
  const mark = typeof icon === 'string' ? <Glyph name={icon} size={size} color={color} /> : icon;
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      activeOpacity={0.8}
      disabled={disabled}
      style={[styles.row, style]}
      onPress={() => onChange?.(!checked)}
      {...props}
    >
      <View style={dimming}>{mark}</View>
      <Label style={[styles.label, dimming]} textStyle={textStyle}>
        {children}
      </Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginLeft: 6 },
  dimmed: { opacity: 0.3 },
});
