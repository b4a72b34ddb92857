/*
 * Draws one fine as a card: its type with an optional appeal button, the amount, the status lines
 * and a row that opens the details. It holds no state and decides nothing about permissions; the
 * parent expresses that by passing or omitting `onAppeal`. The values arrive ready for display
 * from the card builders in the rules.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { LabelledValue } from '@/components/list/LabelledValue';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { CardActionRow } from '@/newcomponents/ListItemLines';
import type { Shown } from '../types';
import type { FineCard } from './types';

interface Props {
  /**
   * `price` is a finished string that already carries its minus sign, such as "-120"; the empty
   * string stands for no amount to show.
   */
  card: FineCard;
  /** Without it no appeal is offered. */
  onAppeal?: () => void;
  /**
   * Called by the row at the foot of the card; the card's other parts do not open the details.
   */
  onOpen: () => void;
}

/**
 * The id, status and subclass lines are rendered even without a value, whereas price, appeal time
 * and appeal text vanish when empty. The price test uses a ternary, as `&&` would leave an empty
 * string directly inside a View, where React Native expects text to sit in a Text. "-0" is a
 * non-empty string and is therefore shown.
 */
export function PenaltyCard({ card, onAppeal, onOpen }: Props) {
  return (
    <View testID={`fine-${card.id}`} style={styles.card}>
      <View style={styles.body}>
        <View style={styles.header}>
          <Text style={styles.kind}>{card.type}</Text>
          {onAppeal ? (
            <TouchableOpacityEm aria-label="申诉" onPress={onAppeal} style={styles.appeal}>
              <Text style={styles.appealText}>申诉</Text>
            </TouchableOpacityEm>
          ) : null}
        </View>
        {card.price ? <Text style={styles.price}>{card.price}</Text> : null}
        <Line label="流水ID" value={card.id} />
        <Line label="处理状态" value={card.status} look={[styles.red, styles.bold]} />
        <Line label="异常子类" value={card.subclass} />
        {card.appealedTime ? <Line label="申诉时间" value={card.appealedTime} look={styles.red} /> : null}
        {card.appealContent ? <Line label="申诉内容" value={card.appealContent} look={styles.red} /> : null}
      </View>
      <CardActionRow label="查看详情" onPress={onOpen} />
    </View>
  );
}

/**
 * `look` comes after the base value style, so its colour or weight takes precedence.
 */
function Line({ label, value, look }: { label: string; value?: Shown; look?: StyleProp<TextStyle> }) {
  return <LabelledValue label={label} value={value} labelStyle={styles.label} valueStyle={[styles.value, look]} />;
}

/**
 * `kind` takes the free width and so pushes the appeal button to the right edge; `minHeight` gives
 * the header the same lower bound with or without that button.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginTop: 12, marginHorizontal: 12, paddingHorizontal: 16 },
  body: { paddingVertical: 12, gap: 8 },
  header: { minHeight: 28, flexDirection: 'row', alignItems: 'center' },
  kind: { flex: 1, fontSize: size.main },
  appeal: { paddingHorizontal: 14, paddingVertical: 4, borderRadius: 4, backgroundColor: color.theme },
  appealText: { fontSize: size.minor, color: color.font.textInBg },
  price: { textAlign: 'center', fontSize: 26, fontWeight: 'bold' },
  label: { width: 80 },
  value: { color: color.font.textTips },
  red: { color: color.font.textEmphasisTips },
  bold: { fontWeight: 'bold' },
});
