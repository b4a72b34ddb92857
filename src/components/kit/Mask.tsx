import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from './Pressable';
import { WindowLayer } from './WindowLayer';

export type MaskProps = {
  visible?: boolean;
  opacity?: number;
  maskClosable?: boolean;
  /** Called by a tap on the background and by the back key. */
  onDismiss?: () => void;
  /** Lays out the children, which lie in a layer as large as the window. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Dims the whole app and shows its children above it. It fades in and vanishes at once. */
export function Mask({ visible = false, ...props }: MaskProps) {
  return visible ? <ShownMask {...props} /> : null;
}

function ShownMask({ opacity = 0.6, maskClosable = true, onDismiss, style, children }: MaskProps) {
  const [dimming] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(dimming, { toValue: opacity, duration: 180, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [dimming, opacity]);

  const dismiss = maskClosable ? onDismiss : undefined;
  return (
    <WindowLayer onRequestClose={dismiss}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity: dimming }]} />
      {dismiss ? <Backdrop onPress={dismiss} /> : null}
      <View style={[styles.content, style]}>{children}</View>
    </WindowLayer>
  );
}

/** The touch area behind a panel; it fills its holder. */
export function Backdrop({ onPress, style }: { onPress?: () => void; style?: StyleProp<ViewStyle> }) {
  return (
    <Pressable role="button" aria-label="遮罩" onPress={() => onPress?.()} style={[StyleSheet.absoluteFill, style]} />
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: '#000' },
  content: { flex: 1, pointerEvents: 'box-none' },
});
