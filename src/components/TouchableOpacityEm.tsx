import { View } from 'react-native';
import { Touchable, type TouchableProps } from './kit/Touchable';

export type TouchableOpacityEmProps = TouchableProps & { touchable?: boolean };

/** The pressable wrapper of cards, rows and icons. Its role is "button" unless another is given. */
export function TouchableOpacityEm({ touchable = true, ...props }: TouchableOpacityEmProps) {
  if (touchable) return <Touchable {...props} activeOpacity={0.6} />;
  const { onPress, onPressIn, onPressOut, onLongPress, activeOpacity, disabled, ...viewProps } = props;
  return <View {...viewProps} />;
}
