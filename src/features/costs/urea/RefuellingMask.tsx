/*
 * Covers its holder with a spinner and the caption for the given phase; it keeps no state, so the
 * phase has to come from outside.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';

/**
 * Fills in the caption only; no timer runs here.
 */
const RETURN_SECONDS = 3;
/**
 * A phase without an entry, such as 4, shows the spinner with no text.
 */
const CAPTIONS: Partial<Record<number, string>> = {
  1: '加注确认中',
  2: '请加注',
  3: `加注进行中，将在${RETURN_SECONDS}后返回`,
};

export function RefuellingMask({ phase }: { phase: number }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.mask]}>
      <View style={styles.content}>
        <ActivityIndicator size="large" color={color.icon.light} />
        <Text style={styles.caption}>{CAPTIONS[phase]}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { backgroundColor: color.background.maskBg },
  content: { top: '45%', alignItems: 'center', gap: 12 },
  caption: { fontSize: 22, color: color.font.textInBg },
});
