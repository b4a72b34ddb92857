/*
 * Draws one column for each entry of `facts`, in the object's own order, with the label above its
 * value.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

/** Labelled values side by side. */
export function Facts({ facts }: { facts: Record<string, string | null | undefined> }) {
  // The labels are object keys and therefore unique, so they can serve as React keys. An empty
  // value still keeps its column.
  return (
    <View style={styles.row}>
      {Object.entries(facts).map(([label, value]) => (
        <View key={label} style={styles.fact}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 12 },
  fact: { flex: 1, alignItems: 'center', gap: 4 },
  label: { fontSize: size.tips, color: color.font.textTips },
  value: { fontSize: size.minor, fontWeight: size.midWeight, textAlign: 'center' },
});
