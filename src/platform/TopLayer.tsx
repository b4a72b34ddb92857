import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Covers the window it is drawn in, and lets touches through wherever its children do. */
export function TopLayer({ children }: PropsWithChildren) {
  return <View style={styles.layer}>{children}</View>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 100000, pointerEvents: 'box-none' },
});
