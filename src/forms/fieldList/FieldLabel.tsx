/*
 * Draws a field's label with the star for a `required` rule, in one form for the current look and
 * one for the first library's. Both read only the descriptor; the current one also asks the form's
 * context whether it stands beside or above the widget.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { star } from '@/icons/fields';
import type { FormFieldItem } from '../FormFieldItem';
import { FORM_INSET } from '../widgets/fieldStyles';
import { useFieldList } from './FieldListContext';
import { RequiredMark } from './marks';

export function FieldLabel({ item: { label, labelExtra, rules } }: { item: FormFieldItem }) {
  const { isView, isVertical } = useFieldList();
  // Without a label the mark goes too, so a required field then shows no star.
  if (!label) return null;
  // An element cannot take the mark into its text, so the mark follows as a sibling, 8 further
  // off. Beside a widget the element gets a fixed width of 100; above it, its own.
  if (typeof label !== 'string') {
    return (
      <View style={[styles.line, isVertical ? styles.above : styles.beside]}>
        <View style={isVertical ? null : styles.element}>{label}</View>
        {rules?.required ? <RequiredMark style={styles.afterElement} /> : null}
      </View>
    );
  }
  // Inside the text, the mark stays with the last word of a label that wraps.
  const isMarkInline = !labelExtra;
  // Drawn in one of two places: within the text, or after `labelExtra` when there is one, giving
  // label, extra, star.
  const mark = rules?.required ? <RequiredMark /> : null;
  return (
    <View style={[styles.line, isVertical ? styles.above : [styles.beside, styles.textBox]]}>
      <Text style={[styles.text, isView && common.formTitle]}>
        {label}
        {isMarkInline ? mark : null}
      </Text>
      {labelExtra}
      {labelExtra ? mark : null}
    </View>
  );
}

/** The first library's label, which takes its room even when there is none. */
export function LegacyFieldLabel({ item: { label, rules } }: { item: FormFieldItem }) {
  // A missing label counts as not being text, so it lands in the empty box 100 wide and the widget
  // stays in line with those of other rows.
  const isText = typeof label === 'string';
  return (
    <View style={[styles.line, styles.beside, isText && styles.legacyTextBox]}>
      {isText ? <Text style={styles.legacyText}>{label}</Text> : <View style={styles.element}>{label}</View>}
      {rules?.required ? <Icons xml={star} size={10} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  above: { paddingVertical: 10, paddingHorizontal: FORM_INSET },
  beside: { marginRight: 10 },
  textBox: { minWidth: 80, maxWidth: 160 },
  text: { flexShrink: 1, fontSize: size.main, color: color.label.main },
  element: { width: 100 },
  afterElement: { marginLeft: 8 },
  legacyTextBox: { minWidth: 90, flexShrink: 1 },
  legacyText: { flexShrink: 1, fontSize: size.main },
});
