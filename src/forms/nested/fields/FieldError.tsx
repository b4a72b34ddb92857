/*
 * Draws a field's error: the caller's own component if it yields something, otherwise the message
 * under an optional line. It needs a surrounding `FormProvider`, from which it takes the `control`
 * handed to `FieldMessage`.
 */
import { useFormContext } from 'react-hook-form';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '@/components/theme';
import { FieldMessage } from '../../FieldMessage';
import { renderSlot } from '../renderSlot';
import type { Slot } from '../types';

interface Props {
  message: string | undefined;
  errorComponent: Slot | undefined;
  /** The message's distance from the side. */
  indent?: number;
  withLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function FieldError({ message, errorComponent, indent = 20, withLine = true, style }: Props) {
  const { control } = useFormContext();
  // The slot comes before the message test, so a custom component is drawn even when there is no
  // error.
  const custom = renderSlot(errorComponent);
  if (custom) return custom;
  if (!message) return null;
  return (
    <View style={style}>
      {withLine ? <View style={styles.line} /> : null}
      <FieldMessage form={control} style={[styles.message, { marginHorizontal: indent }]}>
        {message}
      </FieldMessage>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: color.font.textEmphasisTips },
  message: { marginVertical: 6 },
});
