/*
 * Lays out label and value pairs side by side in one row, as the trailer card does for each of its
 * lines.
 */
import { StyleSheet, View } from 'react-native';
import { LabelledValue } from '@/components/list/LabelledValue';
import { fontSize } from '@/components/theme';

/**
 * The label also serves as the React key, so no two pairs of one line may share it.
 */
export type Labelled = readonly [label: string, value: string | null | undefined];

/** One line of a card; several pairs share its width. */
export function LabelledText({ pairs }: { pairs: readonly Labelled[] }) {
  return (
    <View style={styles.line}>
      {pairs.map(([label, value]) => (
        <LabelledValue
          key={label}
          label={label}
          value={value}
          style={styles.pair}
          labelStyle={styles.label}
          valueStyle={styles.value}
        />
      ))}
    </View>
  );
}

/**
 * `flex: 1` gives every pair an equal share: two pairs get half the row each, less the gap of 6
 * between them.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6 },
  pair: { flex: 1, alignItems: 'baseline' },
  label: { fontSize: fontSize.common },
  value: { fontSize: fontSize.common },
});
