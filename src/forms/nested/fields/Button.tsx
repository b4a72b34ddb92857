import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { renderSlot } from '../renderSlot';
import type { ButtonProps } from '../types';

/** The submit button of a nested form, and its "button" entry. It has no press guard to speak of. */
export function Button({ title, buttonType = 'primary', buttonComponent, style, ...props }: ButtonProps) {
  return (
    renderSlot(buttonComponent) ?? (
      <QelButton
        freezeTime={1}
        {...props}
        type={buttonType}
        style={[styles.button, props.disabled && styles.disabled, style]}
      >
        {title || '提交'}
      </QelButton>
    )
  );
}

const styles = StyleSheet.create({
  button: { margin: 12 },
  disabled: { backgroundColor: '#7F7F7F' },
});
