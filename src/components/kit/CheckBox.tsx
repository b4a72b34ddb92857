import type { ReactElement, ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { color as palette } from '../theme';
import { Glyph } from './Glyph';
import type { GlyphName } from './glyphs';
import { Label } from './Label';

export type CheckBoxProps = TouchableOpacityProps & {
  checked?: boolean;
  /** Called with the negation of `checked`; the box itself keeps no state. */
  onChange?: (checked: boolean) => void;
  color?: string;
  size?: number;
  checkedIcon?: GlyphName | ReactElement;
  unCheckedIcon?: GlyphName | ReactElement;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

export function CheckBox({
  checked = false,
  onChange,
  disabled = false,
  color = palette.navy,
  size = 16,
  checkedIcon = 'check-square',
  unCheckedIcon = 'square-o',
  style,
  textStyle,
  children,
  ...props
}: CheckBoxProps) {
  const icon = checked ? checkedIcon : unCheckedIcon;
  const mark = typeof icon === 'string' ? <Glyph name={icon} size={size} color={color} /> : icon;
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={checked}
      activeOpacity={0.8}
      disabled={disabled}
      style={[styles.row, style]}
      onPress={() => onChange?.(!checked)}
      {...props}
    >
      <View style={disabled ? styles.dimmed : null}>{mark}</View>
      <Label style={[styles.label, disabled && styles.dimmed]} textStyle={textStyle}>
        {children}
      </Label>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginLeft: 6 },
  dimmed: { opacity: 0.3 },
});
