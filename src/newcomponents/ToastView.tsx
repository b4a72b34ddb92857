/*
 * Draws one toast as a coloured box, its glyph and background looked up by type. It has no timer,
 * so whoever mounts it must also remove it.
 */
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';

/**
 * `ToastType` is derived from these keys, so an entry added here becomes a valid type without
 * further changes.
 */
const LOOKS = {
  info: { backgroundColor: '#1890ff', glyph: 'ℹ' },
  success: { backgroundColor: '#52c41a', glyph: '✓' },
  warning: { backgroundColor: '#faad14', glyph: '⚠' },
  error: { backgroundColor: '#ff4d4f', glyph: '✕' },
};

export type ToastType = keyof typeof LOOKS;

export function ToastView({ message, type }: { message: string; type: ToastType }) {
  const { backgroundColor, glyph } = LOOKS[type];
  return (
    <View style={styles.container}>
      <View role="alert" style={[styles.box, { backgroundColor }]}>
        <Text style={styles.glyph}>{glyph}</Text>
        <Text style={styles.message}>{message}</Text>
      </View>
    </View>
  );
}

/**
 * The container spans the full width only to centre the box, and lets touches through to the
 * screen below. The widest box is computed when the module loads: a window of 400 gives 320.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', top: 200, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 240,
    maxWidth: windowWidth * 0.8,
    minHeight: 60,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 8,
    boxShadow: '0 2px 3.84px rgba(0,0,0,0.25)',
  },
  glyph: { marginRight: 7, fontSize: fontSize.bigger, fontWeight: 'bold', color: color.font.textInBg },
  message: {
    flexGrow: 1,
    flexShrink: 1,
    fontSize: fontSize.big,
    lineHeight: 20,
    textAlign: 'center',
    color: color.font.textInBg,
  },
});
