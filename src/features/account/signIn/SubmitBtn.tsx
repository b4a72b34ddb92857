/*
 * Wraps QelButton at form width, pale while loading or disabled and in the theme colour otherwise.
 */
import { StyleSheet } from 'react-native';
import { QelButton, type QelButtonProps } from '@/components/QelButton';
import { color } from '@/components/theme';
import { FORM_WIDTH } from './Input';

export const IDLE_BUTTON_COLOR = '#F8F8F7';

/**
 * props are spread last, so a style passed in replaces both the width and these colours.
 */
export function SubmitBtn(props: QelButtonProps) {
  const idle = props.loading || props.disabled;
  return (
    <QelButton
      style={[styles.button, { backgroundColor: idle ? IDLE_BUTTON_COLOR : color.theme }]}
      textStyle={{ fontSize: 16, color: idle ? '#5C5C5C' : '#fff' }}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ button: { width: FORM_WIDTH, marginTop: 20 } });
