/*
 * Lays out a row of buttons from a list of descriptions. Each title is also the React key, so
 * titles within one bar must differ.
 */
import { StyleSheet, View } from 'react-native';
import type { DrawerButton } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { color } from '@/components/theme';

/** A white bar of equally wide buttons. */
export function ButtonBar({ buttons }: { buttons: readonly DrawerButton[] }) {
  // Without this an empty list would still draw the padded white strip.
  if (buttons.length === 0) return null;
  return (
    <View style={styles.bar}>
      {buttons.map(({ title, style, ...button }) => (
        <QelButton key={title} {...button} style={[styles.button, style]}>
          {title}
        </QelButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 10, padding: 10, backgroundColor: color.background.blockBg },
  button: { flex: 1 },
});
