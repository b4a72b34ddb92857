import { Pressable, type TouchableOpacityProps } from 'react-native';

/** A pressable that dims while it is pressed. Unlike `TouchableOpacity` on Android, it passes `role` on. */
export function Touchable({ activeOpacity = 0.6, style, ...props }: TouchableOpacityProps) {
  return (
    <Pressable
      role={props.accessibilityRole ? undefined : 'button'}
      {...props}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  );
}
