import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';

export type Labelled = readonly [label: string, value: string | null | undefined];

/** One line of a card; several pairs share its width. */
export function LabelledText({ pairs }: { pairs: readonly Labelled[] }) {
  return (
    <View style={styles.line}>
      {pairs.map(([label, value]) => (
        <View key={label} style={styles.pair}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6 },
  pair: { flex: 1, flexDirection: 'row', alignItems: 'baseline' },
  label: { fontSize: fontSize.common, color: color.font.textTips },
  value: { flex: 1, fontSize: fontSize.common },
});
