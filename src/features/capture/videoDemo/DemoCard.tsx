/*
 * Supplies the building blocks of the upload demo: a titled card, a row for a short text and a
 * block for structured data. Rows and blocks use their label as the `testID` of the value, so
 * labels should be unique within a screen and renaming one breaks whatever looks it up.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';

/**
 * The title is also the group's accessible name, which tells apart cards with similar contents.
 */
export function DemoCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View role="group" aria-label={title} style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

/**
 * An empty text appears as "-", so a value not yet reported still takes up its line.
 */
export function DemoRow({ label, text, isError = false }: { label: string; text: string; isError?: boolean }) {
  return (
    <View style={styles.row}>
      <Text style={[styles.label, styles.rowLabel]}>{label}</Text>
      <Text testID={label} style={[styles.value, isError && styles.error]}>
        {text || '-'}
      </Text>
    </View>
  );
}

/**
 * `JSON.stringify(undefined)` gives `undefined`, which would render as nothing; the fallback makes
 * a missing value show as "null". Only null and undefined are replaced: an empty string still
 * shows as a pair of quotes.
 */
export function JsonBlock({ label, value }: { label: string; value: unknown }) {
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{label}</Text>
      <Text testID={label} selectable style={styles.json}>
        {JSON.stringify(value ?? null, null, 2)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: color.background.blockBg },
  title: { fontWeight: '600' },
  row: { flexDirection: 'row' },
  label: { fontSize: fontSize.minor, color: color.font.textTips },
  rowLabel: { width: 80 },
  value: { flex: 1, fontSize: fontSize.minor },
  error: { color: '#D4380D' },
  block: { gap: 4 },
  json: {
    padding: 8,
    borderRadius: 6,
    fontFamily: 'monospace',
    fontSize: fontSize.small,
    backgroundColor: color.background.pageBg,
  },
});
