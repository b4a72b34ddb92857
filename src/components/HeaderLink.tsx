/*
 * Draws a pressable word for a header, with an optional badge and an optional dot after it in the
 * same row.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Badge } from './cards/Badge';
import { Text } from './Text';
import { TouchableOpacityEm } from './TouchableOpacityEm';
import { size } from './theme';

interface Props {
  label: string;
  /** Stands beside the label, not over it. */
  count?: number | string | null;
  hasNews?: boolean;
  /**
   * Reaches the word alone, not the row around it.
   */
  style?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** A word in a screen's header that leads on or acts. */
export function HeaderLink({ label, count, hasNews, style, onPress }: Props) {
  // Only an undefined `count` leaves the badge out; 0 and null are handed on to it. The row's own
  // label stays the plain word, whatever the count.
  return (
    <TouchableOpacityEm aria-label={label} onPress={onPress} style={styles.link}>
      <Text numberOfLines={1} style={[styles.text, style]}>
        {label}
      </Text>
      {count === undefined ? null : <Badge number={count} style={styles.badge} />}
      {hasNews ? <View role="img" aria-label="有新消息" style={styles.dot} /> : null}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row' },
  text: { fontSize: size.minor },
  badge: { position: 'relative', top: -4, right: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#d4380d' },
});
