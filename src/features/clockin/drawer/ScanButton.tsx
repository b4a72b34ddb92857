/*
 * Draws a scan button in one of two looks, 32 high with a border or 44 high with a background. It
 * holds no state: the caller decides what a press does and when the button is disabled.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { scanBlack } from '@/icons/fields';

interface Props {
  onPress: () => void;
  /**
   * Blocks the press and also dims the button to 0.4; when left out, the button is enabled.
   */
  disabled?: boolean;
  /** The larger look, for under the punch button. */
  filled?: boolean;
}

export function ScanButton({ onPress, disabled, filled }: Props) {
  return (
    <Touchable
      aria-label="扫码打卡"
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, filled ? styles.filled : styles.bordered, disabled && styles.disabled]}
    >
      <Icons xml={scanBlack} size={14} />
      <Text style={styles.label}> 扫码打卡</Text>
    </Touchable>
  );
}

/**
 * The two looks exclude each other, so each must set its own height and padding.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', borderRadius: 4 },
  bordered: { height: 32, paddingHorizontal: 10, borderWidth: 1, borderColor: color.font.textMain },
  filled: { height: 44, paddingHorizontal: 24, alignSelf: 'center', backgroundColor: color.background.pageBg },
  disabled: { opacity: 0.4 },
  label: { fontSize: size.minor },
});
