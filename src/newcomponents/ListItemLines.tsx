/*
 * Draws the single lines of a card: descriptions, content entries, tasks and buttons. Each
 * component is stateless and decides for itself whether it appears, returning null on its own
 * condition, so a caller can map whole arrays without filtering them. The first three share the
 * `line` style, while the button row has a layout of its own.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { isPresent } from '@/components/list/isPresent';
import { OptionalText } from '@/components/list/OptionalText';
import { TextOrElement } from '@/components/list/TextOrElement';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { push } from '@/icons/arrows';
import { circular } from '@/icons/records';

export interface DescriptionLine {
  label?: ReactNode;
  value?: ReactNode;
  hide?: boolean;
  innerStyle?: StyleProp<TextStyle>;
}

export interface ContentEntry {
  label?: ReactNode;
  value?: ReactNode;
  /** Despite its name, the label shows only when this is true. */
  hideLabel?: boolean;
  attrLabel?: StyleProp<TextStyle>;
  attrValue?: StyleProp<TextStyle>;
  extra?: ReactNode;
}

export interface TaskLine {
  /**
   * Null, undefined and an empty string all drop the whole line, even when `timeShow` is set.
   */
  value?: string | null;
  timeShow?: string;
  /**
   * `TaskRow` takes the line whole instead of spread, so the handler gets the same object that
   * stood in the array and one handler can serve the whole list.
   */
  onPress?: (line: TaskLine) => void;
}

export interface CardAction {
  label: string;
  onPress?: () => void;
  hide?: boolean;
  /** Only greys the label: the press still arrives, so that the screen can say why not. */
  disabled?: boolean;
}

/**
 * Only `hide` is tested: a line without a value still shows its label. `innerStyle` reaches the
 * value alone and comes last, so it overrides the size and colour set here.
 */
export function DescriptionRow({ label, value, hide, innerStyle }: DescriptionLine) {
  if (hide) return null;
  return (
    <View style={styles.line}>
      <TextOrElement style={[styles.minor, styles.descriptionLabel]}>{label}</TextOrElement>
      <Text style={[styles.minor, styles.value, innerStyle]}>{value}</Text>
    </View>
  );
}

/**
 * The value decides for the whole row: when it is not present, `label` and `extra` are not drawn
 * either. `extra` stands directly in the view, so it must be an element and not a bare string.
 */
export function ContentRow({ label, value, hideLabel, attrLabel, attrValue, extra }: ContentEntry) {
  if (!isPresent(value)) return null;
  return (
    <View style={[styles.line, styles.centred]}>
      {hideLabel ? <Text style={[styles.main, styles.contentLabel, attrLabel]}>{label}</Text> : null}
      <Text style={[styles.main, styles.value, attrValue]}>{value}</Text>
      {extra}
    </View>
  );
}

/**
 * The dot stands outside the touchable, so a press on it does nothing. The time and the value are
 * inside and act as one button.
 */
export function TaskRow({ line, bullet }: { line: TaskLine; bullet?: boolean }) {
  if (!line.value) return null;
  return (
    <View style={[styles.line, styles.centred]}>
      {bullet ? <Icons xml={circular} size={16} /> : null}
      <Touchable
        accessibilityRole="button"
        activeOpacity={0.5}
        onPress={() => line.onPress?.(line)}
        style={styles.value}
      >
        <OptionalText style={styles.main}>{line.timeShow}</OptionalText>
        <Text style={styles.minor}>{line.value}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `onPress` is called without the press event. The label's `flex: 1` takes the free width, which
 * moves the icon to the right edge.
 */
export function CardActionRow({ label, onPress, hide, disabled }: CardAction) {
  if (hide) return null;
  return (
    <TouchableOpacityEm aria-label={label} onPress={() => onPress?.()} style={styles.action}>
      <Text style={[styles.actionLabel, disabled && styles.greyed]}>{label}</Text>
      <Icons xml={push} size={16} />
    </TouchableOpacityEm>
  );
}

/**
 * `centred` must follow `line` in a style array, because it replaces the baseline alignment.
 * `contentLabel` has a fixed width of 20, while `descriptionLabel` starts at 25 and can grow with
 * its text.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  centred: { alignItems: 'center' },
  main: { fontSize: size.main, color: color.font.textTips },
  minor: { fontSize: size.minor, color: color.font.textTips },
  value: { flexShrink: 1 },
  descriptionLabel: { minWidth: 25 },
  contentLabel: { width: 20 },
  action: { minHeight: 46, flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderColor: '#E5E5E5' },
  actionLabel: { flex: 1, fontSize: 15, color: color.label.main },
  greyed: { color: color.font.textTips },
});
