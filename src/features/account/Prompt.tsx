/*
 * Shows a titled box centred on a mask, with the caller's content below the title, and offers
 * styles for the buttons that go in it. It holds no state: the caller decides through `visible`
 * when it comes and goes.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mask } from '@/components/kit/Mask';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

/** A question over the whole app that only its own buttons close. */
export function Prompt({
  visible,
  title,
  width,
  children,
}: PropsWithChildren<{ visible: boolean; title: string; width: number }>) {
  // There is no closing callback, so a caller must give `children` a button that turns `visible`
  // off.
  return (
    <Mask visible={visible} maskClosable={false} style={styles.centred}>
      <View style={[styles.box, { width }]}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </Mask>
  );
}

/**
 * For the callers' own buttons: `flex: 1` gives those in one row equal widths, whatever their
 * text.
 */
export const promptStyles = StyleSheet.create({
  buttonRow: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1, height: 42 },
});

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  box: { gap: 12, padding: 20, borderRadius: 8, backgroundColor: color.background.modalBg },
  title: { marginBottom: 4, textAlign: 'center', fontSize: 17, fontWeight: size.midWeight },
});
