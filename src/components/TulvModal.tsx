/*
 * Draws a mask with content pinned to the top of the holder, and a variant that wraps the content
 * in a panel. One dismiss handler serves both the mask and the back key.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useClosedByBackKey } from './hooks/useClosedByBackKey';
import { Backdrop } from './kit/Mask';
import { color } from './theme';

type LayerProps = { visible?: boolean; onDismiss?: () => void; children?: ReactNode };

/** A dark mask over its holder, with the children at the top. */
export function TulvMaskLayer({
  visible = false,
  opacity,
  maskClosable = true,
  onDismiss,
  style,
  children,
}: LayerProps & { opacity?: number; maskClosable?: boolean; style?: StyleProp<ViewStyle> }) {
  // Without maskClosable neither a press on the mask nor the back key receives onDismiss.
  const dismiss = maskClosable ? onDismiss : undefined;
  // Hooks must run on every render, so this stays above the early return and is told whether the
  // layer is visible.
  useClosedByBackKey(visible, dismiss);
  if (!visible) return null;
  return (
    <>
      <Backdrop onPress={dismiss} style={[styles.mask, style, { backgroundColor: `rgba(0,0,0,${opacity || 0.6})` }]} />
      <View style={styles.content}>{children}</View>
    </>
  );
}

/** A white panel at the top of its holder, on a mask that dismisses it. */
export function TulvModal({
  containerStyle,
  children,
  ...props
}: LayerProps & { containerStyle?: StyleProp<ViewStyle> }) {
  return (
    <TulvMaskLayer {...props}>
      <View style={[styles.panel, containerStyle]}>{children}</View>
    </TulvMaskLayer>
  );
}

/**
 * The content is as high as its children, up to the holder's height, so the mask below it can
 * still be pressed. The panel may shrink to stay within that limit.
 */
const styles = StyleSheet.create({
  mask: { zIndex: 998 },
  content: { position: 'absolute', top: 0, left: 0, right: 0, maxHeight: '100%', zIndex: 999 },
  panel: { width: '100%', flexShrink: 1, backgroundColor: color.background.modalBg },
});
