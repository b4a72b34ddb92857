import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AboveBarContext, useInsets } from '../hooks/useInsets';
import { KeyboardSpace } from './KeyboardSpace';

/** Fills its holder down to the system's bottom bar or the keyboard: for what has no `ScreenRoot` to do so. */
export function AboveBar({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { bottom } = useInsets();
  return (
    <View style={[styles.frame, { paddingBottom: bottom }, style]}>
      <KeyboardSpace>
        <AboveBarContext value>{children}</AboveBarContext>
      </KeyboardSpace>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, pointerEvents: 'box-none' } });
