import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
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
  const custom = renderSlot(errorComponent);
  if (custom) return custom;
  if (!message) return null;
  return (
    <View style={style}>
      {withLine ? <View style={styles.line} /> : null}
      <Text role="alert" style={[styles.message, { marginHorizontal: indent }]}>
        {message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: color.font.textEmphasisTips },
  message: { marginVertical: 6, fontSize: size.minor, color: color.font.textEmphasisTips },
});
