/*
 * Draws the toast state as a full-size layer that fades in and out, lets touches through and lies
 * over its siblings by its zIndex. It needs the message to stay in the state until the fade-out is
 * over.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { ToastView } from '@/newcomponents/ToastView';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { FADE_MS, type ToastState } from './useLocalToast';

export function LocalToast({ visible, message, type }: ToastState) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: hasNativeDriver,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity, visible]);

  // While fading out, `visible` is already false but the message remains; the layer goes once both
  // are cleared.
  if (!visible && !message) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, { opacity }]}>
      <ToastView message={message} type={type} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { zIndex: 60001, pointerEvents: 'none' } });
