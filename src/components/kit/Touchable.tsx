/*
 * Wraps `Pressable` with a default button role and a dimming style.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, type PressableProps } from './Pressable';

export type TouchableProps = Omit<PressableProps, 'style'> & { activeOpacity?: number; style?: StyleProp<ViewStyle> };

/** A pressable that dims while it is pressed. */
export function Touchable({ activeOpacity = 0.6, style, ...props }: TouchableProps) {
  // The spread follows `role`, so a caller's own role wins. The dimming follows `style`, so it
  // overrides an opacity given there.
  return (
    <Pressable
      role={props.accessibilityRole ? undefined : 'button'}
      {...props}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
