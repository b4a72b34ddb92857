import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { color, fontSize } from '../theme';

export const BADGE_RED = '#ED0A0A';

/** Whether there is anything to count. The back end also writes its numbers as texts. */
export const isCounted = (count?: number | string | null) => Number(count ?? 0) !== 0;

/** A red count on its holder's top right corner. The holder decides when to show it. */
export function Badge({ number, style }: { number?: number | string | null; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.circle, style]}>
      <Text style={styles.count}>{number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: -6,
    right: -8,
    zIndex: 1,
    minWidth: 15,
    height: 15,
    paddingHorizontal: 2,
    borderRadius: 7.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BADGE_RED,
  },
  count: { fontSize: fontSize.smaller, lineHeight: 13, color: color.font.textInBg },
});
