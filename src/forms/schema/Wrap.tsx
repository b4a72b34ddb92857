/*
 * Turns a bare widget into a framed field: label and widget side by side or one above the other,
 * with warning, error and slot around them. The schema entry supplies the texts, `frameLayout`
 * decides the arrangement, and the widget itself receives its props unchanged.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { FieldMessage } from '../FieldMessage';
import { Suffix } from '../widgets/Suffix';
import { useStore } from './contexts';
import { frameLayout } from './frameLayout';
import type { XFormWidgetProps } from './types';

/**
 * A component of its own, so that the form's store is looked up only where there is a message to
 * show.
 */
function Message({ text }: { text: string }) {
  return (
    <FieldMessage form={useStore().store} style={styles.message}>
      {text}
    </FieldMessage>
  );
}

/** Gives a widget its label, required mark, warning, error message and slot. */
export function Wrap<Props extends XFormWidgetProps>(Widget: ComponentType<Props>) {
  // `Wrap` has to be called once per widget, outside rendering: each call makes a new component
  // type, and React would remount the field and lose its state.
  return function Framed(props: Props) {
    const { schema, value, onChange, readOnly, error } = props;
    const { label, rules, warn, slot } = schema;
    const { isVertical, hasLine } = frameLayout(props);
    // The slot is handed the current value and `onChange`, so it can change the field. A top slot
    // stays in a read-only form, a bottom one is left out.
    const slotContent = <Suffix>{slot?.content?.(value, onChange)}</Suffix>;

    // The star is drawn even for an optional field, but transparent, so that labels line up
    // whether or not a field is required. A read-only field has no star and no room for one.
    return (
      <View testID={`field-${schema.$id}`}>
        {slot?.placement === 'top' ? slotContent : null}
        <View style={[isVertical ? null : styles.row, hasLine && styles.line]}>
          <View style={[styles.labelBlock, isVertical ? styles.labelAbove : label ? styles.labelBeside : null]}>
            {readOnly ? null : (
              <Text aria-hidden style={[styles.mark, !rules?.required && styles.blankMark]}>
                *
              </Text>
            )}
            <Text numberOfLines={isVertical ? undefined : 1} style={styles.label}>
              {label || ''}
            </Text>
          </View>
          <View style={isVertical ? null : styles.widgetBeside}>
            <Widget {...props} />
          </View>
        </View>
        {warn ? <Text style={[styles.message, styles.warning]}>{warn}</Text> : null}
        {error?.message ? <Message text={error.message} /> : null}
        {slot?.placement === 'bottom' && !readOnly ? slotContent : null}
      </View>
    );
  };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { borderBottomWidth: 1, borderBottomColor: '#dedede' },
  labelBlock: { flexDirection: 'row', alignItems: 'center' },
  labelAbove: { minWidth: 90, marginVertical: 10 },
  labelBeside: { minWidth: 90, maxWidth: '55%', paddingRight: 10 },
  widgetBeside: { flex: 1 },
  // The star hangs high in its line; the padding brings it level with the label.
  mark: { height: 24, paddingTop: 4, marginRight: 2, fontSize: 24, lineHeight: 24, color: color.font.textEmphasisTips },
  blankMark: { color: 'transparent' },
  label: { flexShrink: 1, fontWeight: 'bold', color: color.font.textMain },
  message: { marginVertical: 4 },
  warning: { fontSize: size.minor, color: color.font.textWarn },
});
