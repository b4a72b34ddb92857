/*
 * Draws one step of a task as a checkbox row, with an optional text link at its end. The row has
 * no state of its own: a press only reports to the owner, and the tick changes when `checked`
 * does.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize } from '@/components/theme';
import { look, ORANGE, TONES } from '../look';

interface Props {
  label: string;
  checked: boolean;
  /**
   * Gets no argument, so the owner has to work out the new state itself.
   */
  onToggle: () => void;
  /** False for a step that a press can only untick. */
  manualCheck?: boolean;
  /**
   * Without a label there is no link; with a label but no `onAction`, a press does nothing.
   */
  actionLabel?: string;
  onAction?: () => void;
}

/**
 * With `manualCheck` false an unticked row is disabled, while a ticked one can still be pressed to
 * untick it. The link is a separate touch target, so it works even when the checkbox is disabled.
 */
export function InfoRow({ label, checked, onToggle, manualCheck = true, actionLabel, onAction }: Props) {
  return (
    <View style={look.line}>
      <TouchableOpacityEm
        role="checkbox"
        aria-label={label}
        aria-checked={checked}
        disabled={!checked && !manualCheck}
        style={styles.step}
        onPress={() => onToggle()}
      >
        <View style={[styles.ring, checked && styles.filled]} />
        <Text numberOfLines={1} style={[styles.label, checked && styles.done]}>
          {label}
        </Text>
      </TouchableOpacityEm>
      {actionLabel ? (
        <TouchableOpacityEm aria-label={actionLabel} onPress={() => onAction?.()}>
          <Text style={styles.link}>{actionLabel}</Text>
        </TouchableOpacityEm>
      ) : null}
    </View>
  );
}

/**
 * The ring's radius of 9 is half its size of 18, which makes it a circle.
 */
const styles = StyleSheet.create({
  step: { ...look.line, flex: 1, height: 40, gap: 8 },
  ring: { width: 18, height: 18, borderWidth: 1.5, borderRadius: 9, borderColor: color.font.textIgnore },
  filled: { borderColor: ORANGE, backgroundColor: ORANGE },
  label: { ...look.minor, flex: 1 },
  done: { color: color.font.textMain },
  link: { fontSize: fontSize.common, textDecorationLine: 'underline', color: TONES.orange.color },
});
