/*
 * Lays out one field of the list: label and widget in a line or stacked, then the error and the
 * warning. The form's context decides the arrangement, the descriptor supplies the content, and
 * `FieldController` does the work on the form state. The label and the widget share no state here;
 * the error finds its field by name.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import type { FormFieldItem } from '../FormFieldItem';
import { FIELD_HEIGHT, FORM_INSET } from '../widgets/fieldStyles';
import { FieldController } from './FieldController';
import { FieldLabel, LegacyFieldLabel } from './FieldLabel';
import { useFieldList } from './FieldListContext';
import { FieldError } from './marks';

/**
 * Kinds whose label is padded at the bottom in view mode. `undefined` stands for a descriptor
 * without a `type`. A kind left out, such as `textarea`, keeps its label unpadded.
 */
const VIEWED_AS_TEXT = new Set<FormFieldItem['type']>([
  undefined,
  'input',
  'select',
  'searchBar',
  'searchSelectList',
  'dateTime',
  'periodDateTime',
  'radio',
]);

/** A label, a widget, and under them the field's error and warning. */
export function FieldRow({ item }: { item: FormFieldItem }) {
  const { isView, isVertical, isLegacy } = useFieldList();
  // The first library's form has no box even when it is vertical. `isVertical` is already false in
  // view mode, so a viewed form is never boxed either.
  const isBoxed = isVertical && !isLegacy;
  // A textarea can be many lines tall, and a centred label would drift down to its middle. In a
  // vertical form the label is above the widget anyway.
  const startsAtTop = !isVertical && item.type === 'textarea';
  // Order matters, as later styles win: `legacyHeight` replaces the usual minimum height with 50,
  // and `fromTop` replaces the centring. The descriptor's `contentStyle` comes after all of these
  // and can override them.
  const horizontal = [styles.horizontal, isLegacy && styles.legacyHeight, startsAtTop && styles.fromTop];

  // Horizontal rows are parted by a line, vertical ones of the first library by a gap of 10, and
  // other vertical ones by neither.
  return (
    <View testID={`field-${item.name}`} style={isVertical ? isLegacy && styles.legacyGap : styles.divided}>
      <View style={[!isVertical && horizontal, item.contentStyle]}>
        <View style={[startsAtTop && styles.labelAtTop, isView && VIEWED_AS_TEXT.has(item.type) && styles.labelOfText]}>
          {isLegacy ? <LegacyFieldLabel item={item} /> : <FieldLabel item={item} />}
        </View>
        <View style={isVertical ? isBoxed && styles.box : styles.widget}>
          <FieldController item={item} />
        </View>
      </View>
      <FieldError name={item.name} style={[styles.error, isBoxed && styles.inset]} />
      {item.warn ? (
        <View style={[styles.warning, isBoxed && styles.inset]}>
          <Glyph name="information-o" size={12} color={color.font.textWarn} />
          <Text style={styles.warningText}>{item.warn}</Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `labelAtTop` and `labelOfText` never meet on one label, since `textarea` is not among the kinds
 * viewed as text. `inset` follows `error` and `warning` in the style lists, so its paddings are
 * added to theirs.
 */
const styles = StyleSheet.create({
  divided: { borderBottomWidth: 1, borderBottomColor: color.input.split },
  horizontal: { minHeight: FIELD_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  legacyHeight: { minHeight: 50 },
  legacyGap: { marginBottom: 10 },
  fromTop: { alignItems: 'flex-start' },
  labelAtTop: { paddingTop: 13 },
  // A viewed value has more room below it than above; the label follows it, to stay on its line.
  labelOfText: { paddingBottom: common.formContent.paddingBottom - common.formContent.paddingTop },
  widget: { flex: 1 },
  box: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: FORM_INSET,
    borderWidth: size.hairlineWidth,
    borderColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
  inset: { paddingHorizontal: FORM_INSET, paddingTop: 5 },
  error: { paddingBottom: 5, borderBottomWidth: size.hairlineWidth, borderBottomColor: color.label.tips },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 5 },
  warningText: { flex: 1, fontSize: size.minor, color: color.font.textWarn },
});
