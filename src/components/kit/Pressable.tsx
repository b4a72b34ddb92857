import { type ReactNode, useState } from 'react';
import type { Insets, LayoutChangeEvent, PressableProps as NativeProps } from 'react-native';
import { Pressable as PlatformPressable } from '@/platform/Pressable';

/** What a finger in a moving cab needs. */
const FINGER = 40;

export type PressableProps = Omit<NativeProps, 'children' | 'hitSlop'> & { children?: ReactNode; hitSlop?: Insets };

/**
 * The one pressable under all others. However small it is drawn, a finger reaches it within 40 points. Where another lies
 * closer than that, both are given a `hitSlop` that ends halfway between them.
 */
export function Pressable({ hitSlop, onLayout, ...props }: PressableProps) {
  const [{ x, y }, setMissing] = useState({ x: 0, y: 0 });
  const measure = (event: LayoutChangeEvent) => {
    const { width, height } = event.nativeEvent.layout;
    const missing = { x: Math.max(0, (FINGER - width) / 2), y: Math.max(0, (FINGER - height) / 2) };
    setMissing((before) => (before.x === missing.x && before.y === missing.y ? before : missing));
    onLayout?.(event);
  };
  return (
    <PlatformPressable {...props} onLayout={measure} hitSlop={{ top: y, bottom: y, left: x, right: x, ...hitSlop }} />
  );
}
