import { TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';

export type TouchableOpacityEmProps = TouchableOpacityProps & { touchable?: boolean };

// On Android a TouchableOpacity drops `role` and hands on `accessibilityRole` only.
const PRESSABLE_ROLES = ['button', 'checkbox', 'link', 'menuitem', 'radio', 'switch', 'tab'] as const;

/** The pressable wrapper of cards, rows and icons. Its role is "button" unless another is given. */
export function TouchableOpacityEm({ touchable = true, ...props }: TouchableOpacityEmProps) {
  if (touchable) {
    const role = PRESSABLE_ROLES.find((known) => known === props.role) ?? 'button';
    return <TouchableOpacity accessibilityRole={role} {...props} activeOpacity={0.6} />;
  }
  const { onPress, onPressIn, onPressOut, onLongPress, activeOpacity, disabled, ...viewProps } = props;
  return <View {...viewProps} />;
}
