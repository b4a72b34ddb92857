/*
 * Draws a band with a money total and its time, and beneath it a pressable row that calls
 * `onPress`. The caller supplies everything, and `name` builds both the total's caption and the
 * row's label.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

interface Props {
  name: '报价' | '台账';
  amount: number | null | undefined;
  time: string | undefined;
  onPress: () => void;
}

/** The total of the quotation or the ledger, and the row that opens its items. */
export function Summary({ name, amount, time, onPress }: Props) {
  // Used as visible text and as the accessible name, so the two cannot drift apart: `报价` gives
  // `报价维修项`.
  const label = `${name}维修项`;
  // Only null and undefined blank the figure: an amount of 0 reads `报价: 0元`, a missing one `报价:
  // 元`.
  return (
    <View style={styles.summary}>
      <View style={styles.band}>
        <Text style={styles.amount}>{`${name}: ${amount ?? ''}元`}</Text>
        <Text style={styles.time}>{time}</Text>
      </View>
      <Pressable role="button" aria-label={label} onPress={onPress} style={styles.row}>
        <Text>{label}</Text>
        <Glyph name="right" size={20} color={color.font.textTips} />
      </Pressable>
    </View>
  );
}

/**
 * `as const` keeps `'row'` and the others as literal types; widened to `string`, they would not
 * fit the style types once spread below.
 */
const line = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' } as const;

const styles = StyleSheet.create({
  summary: { marginTop: 12 },
  band: { ...line, flexWrap: 'wrap', padding: 10, backgroundColor: color.upload.background },
  amount: { fontSize: size.minor, fontWeight: size.midWeight },
  time: { fontSize: size.tips, color: color.font.textTips },
  row: { ...line, minHeight: 48, paddingHorizontal: 10 },
});
