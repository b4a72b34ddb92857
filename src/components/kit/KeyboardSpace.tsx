import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { common } from '../theme';

/** Fills its holder down to the keyboard, for which an edge-to-edge window is not resized. */
export function KeyboardSpace({ children }: { children?: ReactNode }) {
  return (
    <KeyboardAvoidingView behavior="padding" style={common.flex1}>
      {/* Absolutely placed children would ignore the padding. */}
      <View style={common.flex1}>{children}</View>
    </KeyboardAvoidingView>
  );
}
