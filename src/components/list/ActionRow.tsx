/*
 * Draws one pressable line of a card from a `CardButton`, the description that the cards take from
 * their callers.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Badge } from '../cards/Badge';
import { Glyph } from '../kit/Glyph';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, size } from '../theme';

export interface CardButton {
  label: string;
  onPress?: () => void;
  /**
   * Not read by `ActionRow`: the card that holds the row must leave it out.
   */
  hide?: boolean;
  /**
   * A badge appears only above 0; 0, null and undefined draw none.
   */
  tipNum?: number | null;
}

/** A card's row that leads somewhere: label, count and chevron. */
export function ActionRow({ button, style }: { button: CardButton; style?: StyleProp<ViewStyle> }) {
  const { label, onPress, tipNum } = button;
  return (
    <TouchableOpacityEm aria-label={label} onPress={() => onPress?.()} style={[styles.row, style]}>
      <Text style={styles.label}>{label}</Text>
      <Glyph name="right" size={14} color={color.font.textTips} />
      {typeof tipNum === 'number' && tipNum > 0 ? <Badge number={tipNum} style={styles.badge} /> : null}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, fontSize: size.minor, color: color.font.textTips },
  badge: { top: 6, right: 14 },
});
