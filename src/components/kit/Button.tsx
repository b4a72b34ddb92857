/*
 * Draws a pressable box with a label and, while loading, a spinner in front of it. The background
 * colour comes first, from `color` or else from `type`; whether it is light then decides the
 * label's colour and the border. Styles are layered from general to particular, so a caller's
 * `style` wins over the size, the colours and the disabled look.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { color as palette } from '../theme';
import { isLightColor } from './isLightColor';
import { Label } from './Label';
import { Pressable, type PressableProps } from './Pressable';

const TYPE_COLORS = {
  primary: palette.theme,
  success: '#22A559',
  warning: palette.font.textWarn,
  danger: palette.background.emphasisBg,
  light: palette.background.blockBg,
};

const SIZES = {
  small: { box: { minHeight: 28, paddingHorizontal: 8 }, text: { fontSize: 13 } },
  default: { box: { minHeight: 40, paddingHorizontal: 12 }, text: { fontSize: 16 } },
  large: { box: { minHeight: 48, paddingHorizontal: 12 }, text: { fontSize: 18 } },
};

export type ButtonProps = Omit<PressableProps, 'children' | 'style' | 'onPress' | 'disabled'> & {
  children?: ReactNode;
  /** Called without the press event, so an action with optional parameters can be passed as it is. */
  onPress?: () => void;
  type?: keyof typeof TYPE_COLORS;
  /** The background; it wins over `type`. The label turns dark on a light one. */
  color?: string;
  size?: keyof typeof SIZES;
  rounded?: number;
  bordered?: boolean;
  /**
   * Blocks presses as `disabled` does, but without the disabled look.
   */
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Replaces the fading of a disabled button. */
  disabledStyle?: StyleProp<ViewStyle>;
};

export function Button({
  children,
  onPress,
  type = 'light',
  color = TYPE_COLORS[type],
  size = 'default',
  rounded = 4,
  bordered = true,
  loading = false,
  disabled = false,
  style,
  textStyle,
  disabledStyle = styles.disabled,
  ...props
}: ButtonProps) {
  // Decides two things: the label's default colour, and whether `bordered` takes effect, since a
  // dark background gets no border.
  const light = isLightColor(color);
  // A colour in `textStyle` is looked up here so that the spinner takes it as well as the label.
  const labelColor = StyleSheet.flatten(textStyle)?.color ?? (light ? palette.font.textMain : palette.font.textInBg);
  // A fixed height must lift the size's minimum, which would win over it: `height: 24` on a
  // default button would still be drawn 40 high. A `minHeight` in `style` itself still counts, as
  // `style` comes later in the list.
  const { height } = StyleSheet.flatten(style) ?? {};
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={() => onPress?.()}
      {...props}
      style={({ pressed }) => [
        styles.button,
        SIZES[size].box,
        height !== undefined && styles.givenHeight,
        { backgroundColor: color, borderRadius: rounded },
        bordered && light && styles.bordered,
        disabled && disabledStyle,
        style,
        pressed && styles.pressed,
      ]}
    >
      {loading ? <ActivityIndicator size={16} color={labelColor} style={styles.spinner} /> : null}
      <Label textStyle={[styles.text, SIZES[size].text, { color: labelColor }, textStyle]}>{children}</Label>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  givenHeight: { minHeight: 0 },
  bordered: { borderWidth: 1, borderColor: palette.border.split },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.75 },
  spinner: { marginRight: 8 },
  text: { textAlign: 'center' },
});
