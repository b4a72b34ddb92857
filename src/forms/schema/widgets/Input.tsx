/*
 * Draws a text field in one of three ways: the plain value for a view or read-only field, fixed
 * text for a disabled one, and a growing input otherwise. The last two can carry an extra after
 * the text, which `Extra` draws as a suffix or as a button.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { address } from '@/icons/fields';
import { Suffix } from '../../widgets/Suffix';
import type { XFormWidgetProps } from '../types';
import { GrowingInput } from './GrowingInput';
import { type Lockable, PlainValue, settingsOf, type TextSettings, useWriteBack, widgetStyles } from './widgetBasics';

interface ExtraProps {
  /** Stands after the text. An element must come from a function. */
  extra?: string | { icon?: 'address'; text?: string; onPress?: () => void } | (() => ReactNode);
  extraStyle?: StyleProp<ViewStyle>;
  extraTextStyle?: StyleProp<TextStyle>;
}

interface InputProps extends XFormWidgetProps<string | number>, TextSettings, Lockable, ExtraProps {
  inputStyle?: StyleProp<TextStyle>;
  /** Keeps `extra` on a disabled field. */
  extraAlwaysDisplay?: boolean;
}

/**
 * Typing always gives the form a string, even where it held a number: 12 is shown as "12", and
 * adding a 3 writes "123".
 */
export function Input(props: InputProps) {
  const { schema, value, onChange, readOnly } = props;
  const { isView, disabled, inputStyle, extra, extraStyle, extraTextStyle, extraAlwaysDisplay, style, ...input } =
    settingsOf(props);
  // The props may give a `value` other than the form's `heldValue`, so the hook gets both. It
  // stands above the return because React needs the same hooks on each render, and `readOnly` can
  // change between renders.
  useWriteBack(value, props);

  // Checked before `disabled`, so a field that is both shows the plain value and no extra, even
  // with `extraAlwaysDisplay`.
  if (isView || readOnly) return <PlainValue value={value} />;
  return (
    <View style={widgetStyles.row}>
      {disabled ? (
        <Text style={[widgetStyles.text, styles.tips]}>{value}</Text>
      ) : (
        <GrowingInput
          aria-label={schema.label}
          placeholder="请输入"
          {...input}
          style={[inputStyle, style]}
          value={String(value ?? '')}
          onChangeText={onChange}
        />
      )}
      {!disabled || extraAlwaysDisplay ? (
        <Extra extra={extra} extraStyle={extraStyle} extraTextStyle={extraTextStyle} />
      ) : null}
    </View>
  );
}

function Extra({ extra, extraStyle, extraTextStyle }: ExtraProps) {
  const textStyle = [styles.tips, styles.extraText, extraTextStyle];
  // `typeof null` is 'object', hence the second test. Any other object is read as icon, text and
  // press handler, so a bare element would become an empty button; a function's result goes into
  // the suffix instead. An empty text gives null.
  if (typeof extra !== 'object' || !extra) {
    return <Suffix style={textStyle}>{typeof extra === 'function' ? extra() : extra || null}</Suffix>;
  }
  // `extraStyle` reaches only this button form, while `extraTextStyle` serves both. With an icon
  // and no text, the label falls back to a fixed one, so the button still has a name.
  return (
    <Pressable
      role="button"
      aria-label={extra.text || '定位'}
      onPress={() => extra.onPress?.()}
      style={[widgetStyles.row, extraStyle]}
    >
      {extra.icon === 'address' ? <Icons xml={address} size={24} /> : null}
      {extra.text ? <Text style={textStyle}>{extra.text}</Text> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tips: { color: color.font.textTips },
  extraText: { marginLeft: 4, textAlign: 'right' },
});
