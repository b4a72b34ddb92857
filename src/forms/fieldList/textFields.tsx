/*
 * Draws the text-like fields of a form: an input, its legacy look, a pressable text and a
 * textarea. The two inputs differ only in placeholder colour and styles, and share one renderer.
 * Inputs and textareas take their common settings from one helper, which turns whatever the
 * binding holds into a string, while typing writes strings back. View mode mainly changes the look
 * and what is shown after the value.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { growsWithText } from '@/platform/growingText';
import type { InputField, TextareaField } from '../FormFieldItem';
import { fieldStyles, LEGACY_TEXT_COLOR } from '../widgets/fieldStyles';
import { LockedText } from '../widgets/LockedText';
import { Suffix } from '../widgets/Suffix';
import { LegacyTextarea, TulvTextarea } from '../widgets/TulvTextarea';
import type { FieldBinding } from './FieldBinding';

type InputItem = Omit<InputField, 'type' | 'rules' | 'initValue'>;

// Screens also put numbers and null into text fields.
const textOf = ({ value }: FieldBinding) => String(value ?? '');

/**
 * Through `textOf` a value of 0 shows as '0', while null and undefined show as ''. The 请输入 hint is
 * left out on a disabled item, but a placeholder that the item brings itself is kept.
 */
const inputSettings = (item: InputItem | TextareaField, field: FieldBinding) => ({
  'aria-label': field.accessibilityLabel,
  value: textOf(field),
  placeholder: item.placeholder ?? (item.disabled ? undefined : '请输入'),
  keyboardType: item.keyboardType,
  maxLength: item.maxLength,
  textAlign: item.textAlign,
});

/**
 * Outside view mode `extra` goes into the `Suffix` whatever it is. In view mode only a string is
 * kept, as a unit; another kind of node, such as an icon, is dropped.
 */
function renderSuffix({ extra }: InputItem, isView: boolean) {
  if (!isView) return <Suffix style={styles.suffix}>{extra}</Suffix>;
  return typeof extra === 'string' ? <Text style={[common.formContent, styles.unit]}>{extra}</Text> : null;
}

function renderTextInput(item: InputItem, field: FieldBinding, placeholderColor: string, style: StyleProp<TextStyle>) {
  // In view mode a figure is only as wide as itself, for its unit to follow.
  const wraps = item.disabled && !(field.isView && typeof item.extra === 'string');
  // A disabled item with the unit 'km' stays a `TextInput` in view mode, as `wraps` is false
  // there. Outside view mode the same item is drawn by `LockedText` and gets the wrapping style.
  const Input = wraps ? LockedText : TextInput;
  return (
    <View style={styles.line}>
      <Input
        {...inputSettings(item, field)}
        editable={!item.disabled}
        multiline={item.multiline}
        textAlignVertical={item.textAlignVertical}
        placeholderTextColor={placeholderColor}
        style={[
          styles.input,
          item.textAlign && { textAlign: item.textAlign },
          style,
          wraps && !field.isView && styles.wrapping,
        ]}
        onBlur={field.validate}
        onChangeText={(text) => {
          // The field is written first, so the item's callback and `report` both run after the new
          // text has been handed to it.
          field.write(text);
          item.onChangeText?.(text);
          field.report(text);
        }}
      />
      {renderSuffix(item, field.isView)}
    </View>
  );
}

/**
 * A single line has a fixed height of 50, while a multiline box starts at 60 and may become
 * taller.
 */
const boxOf = ({ multiline }: InputItem) => (multiline ? styles.multiline : styles.singleLine);

export function renderInput(item: InputItem, field: FieldBinding) {
  // In view mode a unit follows the value directly.
  const viewLook = [common.formContent, typeof item.extra !== 'string' && styles.stretched];
  // `innerStyle` follows the look in the style list below, so an item can override any part of it,
  // the box height included.
  const look = field.isView ? viewLook : [styles.stretched, fieldStyles.value, boxOf(item)];
  return renderTextInput(item, field, color.input.placeholder, [look, item.innerStyle]);
}

/**
 * The box style comes last here, after `innerStyle`. A `height` of 40 in `innerStyle` therefore
 * loses to the 50 of a single line, whereas in `renderInput` it would win. View mode does not
 * change this look.
 */
export const renderLegacyInput = (item: InputItem, field: FieldBinding) =>
  renderTextInput(item, field, LEGACY_TEXT_COLOR, [styles.stretched, styles.legacyText, item.innerStyle, boxOf(item)]);

/**
 * The label replaces the inner text for a screen reader, so the value is also passed as
 * `aria-valuetext`; without that only the field's name would be read out.
 */
export function renderPressableText(item: InputItem, field: FieldBinding) {
  // There is no box style here, so the line height makes the row as tall as an input: 50, or 60
  // for a multiline item.
  const look = field.isView ? common.formContent : [styles.stretched, { lineHeight: item.multiline ? 60 : 50 }];
  return (
    <Pressable
      role="button"
      aria-label={field.accessibilityLabel}
      aria-valuetext={textOf(field)}
      style={[styles.line, styles.pressable]}
      onPress={() => item.onPress?.()}
    >
      <Text style={[fieldStyles.value, look, item.innerStyle]}>{textOf(field)}</Text>
      {renderSuffix(item, field.isView)}
    </Pressable>
  );
}

/**
 * The flag changes only the component; both take the same props. View mode locks the textarea just
 * as `disabled` does.
 */
export function renderTextarea(item: TextareaField, field: FieldBinding, isLegacy = false) {
  const Textarea = isLegacy ? LegacyTextarea : TulvTextarea;
  return (
    <Textarea
      {...inputSettings(item, field)}
      textAlignVertical={item.textAlignVertical ?? 'top'}
      containerStyle={item.containerStyle}
      disabled={item.disabled || field.isView}
      onChangeText={(text) => {
        // The item hears of the text before the field is written, the reverse of the order in
        // `renderTextInput`. A callback must therefore use its argument, since the field may still
        // hold the previous text. Nothing is reported from here.
        item.onChangeText?.(text);
        field.write(text);
      }}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pressable: { minHeight: 50 },
  input: { minWidth: 0, flexShrink: 1, paddingHorizontal: 0, outlineStyle: 'solid', outlineWidth: 0 },
  stretched: { flex: 1 },
  singleLine: { height: 50 },
  multiline: { minHeight: 60, paddingVertical: 10, ...growsWithText },
  wrapping: { paddingTop: 14, paddingBottom: 14, lineHeight: 22 },
  legacyText: { fontSize: size.main, color: LEGACY_TEXT_COLOR },
  unit: { flexShrink: 0 },
  suffix: { fontSize: size.main, color: '#C7C7CC' },
});
