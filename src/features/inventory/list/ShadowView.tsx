/*
 * Wraps its children in one View, with the shadow first in the style array so that a caller's
 * containerStyle can override it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** A container with a faint shadow all round. */
export function ShadowView({
  children,
  containerStyle,
}: {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return <View style={[styles.shadow, containerStyle]}>{children}</View>;
}

const styles = StyleSheet.create({ shadow: { boxShadow: '0 0 2px rgba(0, 0, 0, 0.08)' } });
