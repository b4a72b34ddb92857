/*
 * Draws a small outlined button whose label defaults to that of the make-up application.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';

interface Props {
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Text only, as it is rendered inside a one-line Text.
   */
  children?: string;
}

/**
 * The rest, press, carries onPress and disabled to the Touchable, and disabled also dims the
 * button. The caller's styles come last and so override the defaults.
 */
export function PatchClockButton({ style, textStyle, children = '补卡申请', ...press }: Props) {
  return (
    <Touchable {...press} activeOpacity={0.7} style={[styles.button, press.disabled && styles.disabled, style]}>
      <Text numberOfLines={1} allowFontScaling={false} style={[styles.label, textStyle]}>
        {children}
      </Text>
    </Touchable>
  );
}

/**
 * The box has a fixed size, which is why the label neither wraps nor grows with the system's font
 * setting.
 */
const styles = StyleSheet.create({
  button: {
    width: 90,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.font.textMain,
    borderRadius: 4,
  },
  disabled: { opacity: 0.6 },
  label: { fontSize: size.minor, color: color.font.textMain },
});
