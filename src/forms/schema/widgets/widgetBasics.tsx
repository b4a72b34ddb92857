import { useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { XFormWidgetProps } from '../types';

export const ROW_HEIGHT = 48;

export interface Lockable {
  disabled?: boolean;
  isView?: boolean;
}

/** What an entry may hand on to a text input. */
export type TextSettings = Omit<TextInputProps, keyof XFormWidgetProps | 'onChangeText' | 'defaultValue'>;

/** The entry's own `props`, without those of the form, ready to be handed to a control. */
export function settingsOf<Props extends XFormWidgetProps>(props: Props) {
  const { schema, value, heldValue, onChange, readOnly, readOnlyVerticalLayout, error, getFormData, children, ...own } =
    props;
  return own;
}

/**
 * Writes a value that the widget shows but the form does not hold: that of a derived field, say. It does so again
 * when the form loses it to a reset or a replaced row. A value that came from the form is never echoed, since
 * a watcher may have put a newer one there meanwhile.
 */
export function useWriteBack<Value>(shown: Value | null | undefined, { heldValue, onChange }: XFormWidgetProps<Value>) {
  const isMissing = heldValue === undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a value that the screen sets over it stays
  useEffect(() => {
    if (shown !== heldValue) onChange(shown);
  }, [shown, isMissing]);
}

/** A value in a row of the standard height. */
export function PlainValue({ value, style }: { value?: string | number | null; style?: StyleProp<TextStyle> }) {
  return (
    <View style={widgetStyles.row}>
      <Text style={[widgetStyles.text, style]}>{value}</Text>
    </View>
  );
}

export const widgetStyles = StyleSheet.create({
  row: { minHeight: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, paddingVertical: 8, fontSize: size.main, color: color.font.textMain },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: 0,
    paddingVertical: 13,
    fontSize: size.main,
    lineHeight: 22,
    color: color.font.textMain,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
