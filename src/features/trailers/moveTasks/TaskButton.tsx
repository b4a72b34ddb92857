/*
 * Draws a pill-shaped button with an optional icon, orange by default and white in its plain form.
 * The label serves both as the visible text and as the accessible name.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, size } from '@/components/theme';
import { look, ORANGE } from './look';

interface Props {
  label: string;
  /** White with a grey border instead of orange. */
  plain?: boolean;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * May return a promise, but the button neither waits for it nor handles its rejection, so the
   * caller has to do so.
   */
  onPress: () => unknown;
}

/**
 * Later styles win: the plain look overrides the orange one, and the caller's `style` overrides
 * both.
 */
export function TaskButton({ label, plain, icon, style, onPress }: Props) {
  return (
    <TouchableOpacityEm
      aria-label={label}
      style={[styles.button, plain && styles.plain, style]}
      onPress={() => void onPress()}
    >
      {icon}
      <Text style={[styles.label, plain && styles.plainLabel]}>{label}</Text>
    </TouchableOpacityEm>
  );
}

/**
 * The radius of 21 is half the height of 42, which makes the ends round. Change the two together.
 */
const styles = StyleSheet.create({
  button: {
    ...look.line,
    justifyContent: 'center',
    height: 42,
    paddingHorizontal: 14,
    borderRadius: 21,
    backgroundColor: ORANGE,
  },
  plain: { ...common.borderContent, backgroundColor: color.background.blockBg },
  label: { fontSize: size.minor, fontWeight: size.midWeight, color: color.font.textInBg },
  plainLabel: { fontWeight: 'normal', color: color.font.textMain },
});
