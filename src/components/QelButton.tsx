import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from './kit/Button';
import { createPressGuard } from './pressGuard';
import { color, size } from './theme';

const GRAY = 'rgba(0,0,0,0.5)';

export type QelButtonProps = Omit<ButtonProps, 'type'> & {
  /** "warning" and false give the plain look. */
  type?: 'primary' | 'cancel' | 'gray' | 'warning' | false;
  /** Not pressable, and grey in every look. */
  disable?: boolean;
  /** The colour of a primary button that is `disabled`. */
  qelBtnColor?: string;
  /** Milliseconds after the first display and after each accepted press in which presses are ignored; 0 means 2000. */
  freezeTime?: number;
};

/** The standard action button, guarded against double submission. */
export function QelButton({
  onPress,
  type = 'primary',
  loading = false,
  disable = false,
  disabled = false,
  qelBtnColor = GRAY,
  freezeTime,
  style,
  ...props
}: QelButtonProps) {
  const [guard] = useState(createPressGuard);
  const greyed = (loading || disable) && styles.greyed;
  const cancel = type === 'cancel';
  const styleWins = type === 'primary' || type === 'gray';

  let background: string = color.theme;
  if (cancel) background = color.btn.bgCancel;
  else if (type === 'gray') background = GRAY;
  else if (type === 'primary' && disabled) background = qelBtnColor;

  return (
    <Button
      color={background}
      rounded={2}
      bordered={false}
      loading={loading}
      disabled={disable || disabled}
      disabledStyle={null}
      textStyle={cancel && !greyed ? styles.cancelLabel : styles.label}
      style={[styles.button, cancel && styles.cancel, styleWins ? [greyed, style] : [style, greyed]]}
      onPress={() => guard(() => onPress?.(), freezeTime)}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  button: { height: 48 },
  cancel: { borderWidth: size.borderWidth, borderColor: color.btn.textCancel },
  greyed: { backgroundColor: GRAY },
  label: { fontSize: size.minor, color: color.font.textInBg },
  cancelLabel: { fontSize: size.minor, color: color.btn.textCancel },
});
