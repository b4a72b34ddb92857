/*
 * Draws two text fields over one shared base: `Input` is a plain box, `Remark` puts a title beside
 * the text. `useTextField` binds the value to the form and chooses the component, and each field
 * then adds its own styles, placeholder and error line. Members of `options` that a field doesn't
 * take out are spread last and so override the shared props.
 */
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { LockedText } from '../../widgets/LockedText';
import type { InputProps, RemarkProps } from '../types';
import { useBoundField } from '../useBoundField';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';

const PLACEHOLDER = '请输入内容';

function useTextField(props: InputProps, disabled: boolean) {
  const { value, onChange, onBlur, message } = useBoundField(props);
  // A null or undefined value becomes an empty string, which keeps the input controlled.
  const input: TextInputProps = {
    multiline: true,
    autoCapitalize: 'none',
    placeholderTextColor: color.input.placeholder,
    value: value ?? '',
    onChangeText: onChange,
    onBlur,
  };
  // A disabled field is drawn by `LockedText`, a different component, so switching `disabled`
  // mounts the field anew.
  return { Field: disabled ? LockedText : TextInput, input, message };
}

export function Input(props: InputProps) {
  // The default covers only undefined: an empty `placeholder` stays empty here and drops the
  // label, while `Remark` falls back to `PLACEHOLDER`.
  const { placeholder = PLACEHOLDER, disabled = false, style, ...rest } = props.options ?? {};
  const { Field, input, message } = useTextField(props, disabled);
  return (
    <View style={blockStyles.frame}>
      <Field
        {...input}
        aria-label={placeholder || undefined}
        placeholder={disabled ? undefined : placeholder}
        style={[styles.text, blockStyles.inset, styles.input, style]}
        {...rest}
      />
      <FieldError message={message} errorComponent={props.errorComponent} />
    </View>
  );
}

export function Remark(props: RemarkProps) {
  const { title = '备注：', titleStyle, placeholder, disabled = false, style, ...rest } = props.options ?? {};
  const { Field, input, message } = useTextField(props, disabled);
  return (
    <View style={[blockStyles.frame, blockStyles.grey]}>
      <View style={[blockStyles.inset, styles.row]}>
        <Text style={[styles.title, titleStyle]}>{title}</Text>
        <Field
          {...input}
          aria-label={title}
          placeholder={disabled ? undefined : placeholder || PLACEHOLDER}
          style={[styles.text, styles.remark, style]}
          {...rest}
        />
      </View>
      <FieldError message={message} errorComponent={props.errorComponent} style={styles.remarkError} />
    </View>
  );
}

/**
 * An `input` holding one line is exactly its minimum height: 15 + 24 + 15 = 54.
 */
const styles = StyleSheet.create({
  text: { fontSize: fontSize.big, lineHeight: 24, color: color.font.textMain, outlineStyle: 'solid', outlineWidth: 0 },
  input: { minHeight: 54, paddingVertical: 15, fontVariant: ['tabular-nums'] },
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 12 },
  title: { lineHeight: 24 },
  remark: { flex: 1, minWidth: 0, padding: 0, textAlignVertical: 'top' },
  remarkError: { marginVertical: 4 },
});
