import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { FIELD_HEIGHT, fieldStyles } from './fieldStyles';

export interface PickerRowProps {
  /** The choice as it reads; the placeholder shows while it is empty. */
  text: string;
  placeholder?: string;
  /** The field's name for a screen reader; the shown text when absent. */
  accessibilityLabel?: string;
  disabled?: boolean;
  onPress?: () => void;
  onPressIn?: () => void;
  /** Puts the clear control in the chevron's place. */
  onClear?: () => void;
  /** Replaces the chevron and the clear control; `null` draws nothing there. */
  trailing?: ReactNode;
  hideText?: boolean;
  minHeight?: number;
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The closed face of every field that opens a picker: its text, then one trailing control. */
export function PickerRow({
  text,
  disabled,
  placeholder = disabled ? '' : '请选择',
  accessibilityLabel,
  onPress,
  onPressIn,
  onClear,
  trailing,
  hideText,
  minHeight = FIELD_HEIGHT,
  numberOfLines,
  containerStyle,
  lineStyle,
  textStyle,
}: PickerRowProps) {
  const shown = hideText ? '' : text || placeholder;
  const hasOwnTrailing = trailing !== undefined;
  // Controls that take presses of their own stand beside the button: a button cannot hold another.
  return (
    <View style={containerStyle}>
      <View style={[styles.line, { minHeight }, lineStyle]}>
        <Pressable
          role="button"
          aria-label={accessibilityLabel || shown || '请选择'}
          aria-valuetext={text}
          disabled={disabled}
          onPress={onPress}
          onPressIn={onPressIn}
          style={styles.button}
        >
          <Text
            numberOfLines={numberOfLines}
            style={[styles.text, text ? fieldStyles.value : fieldStyles.placeholder, textStyle]}
          >
            {shown}
          </Text>
          {hasOwnTrailing || onClear ? null : <Glyph name="right" size={20} color="#A19EA0" />}
        </Pressable>
        {trailing}
        {!hasOwnTrailing && onClear ? (
          <Pressable role="button" aria-label="清除" onPress={onClear}>
            <Glyph name="circle-close-o" size={18} color="#ccc" />
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  button: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
