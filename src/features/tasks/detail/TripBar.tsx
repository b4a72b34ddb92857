/*
 * Draws the bar over the task tab: previous and next trip on the left, all tasks on the right. A
 * missing handler is the only sign that a step is impossible, and `Control` turns it into a
 * dimmed, disabled button. On the first trip, for example, the caller passes no `onPrevious`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';

interface Props {
  /** Absent where there is no such trip. */
  onPrevious?: () => void;
  onNext?: () => void;
  onAll: () => void;
}

const ICON = { size: 14, color: color.icon.light };

export function TripBar({ onPrevious, onNext, onAll }: Props) {
  return (
    <View style={styles.bar}>
      <Control label="上一趟" onPress={onPrevious} before={<Caret style={styles.left} />} />
      <Control label="下一趟" onPress={onNext} after={<Caret style={styles.right} />} />
      <View style={styles.gap} />
      <Control label="全部任务" onPress={onAll} after={<Glyph name="right" {...ICON} />} />
    </View>
  );
}

/**
 * The glyph points up; the style passed in turns it a quarter, -90° for left and 90° for right.
 */
const Caret = ({ style }: Pick<ViewProps, 'style'>) => (
  <View style={style}>
    <Glyph name="caret-up" {...ICON} />
  </View>
);

function Control({
  label,
  onPress,
  before,
  after,
}: {
  label: string;
  onPress?: () => void;
  before?: ReactNode;
  after?: ReactNode;
}) {
  // With a handler the style is `false`, which React Native ignores. The dimming lies on the
  // wrapper, so it covers label and icon alike.
  return (
    <View style={!onPress && styles.disabled}>
      <TouchableOpacityEm aria-label={label} disabled={!onPress} style={styles.control} onPress={onPress}>
        {before}
        <Text style={styles.label}>{label}</Text>
        {after}
      </TouchableOpacityEm>
    </View>
  );
}

/**
 * `gap` takes up all the free width and so pushes the last control to the right edge.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 20, paddingHorizontal: 16 },
  gap: { flex: 1 },
  control: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
  disabled: { opacity: 0.4 },
  label: { fontSize: size.minor, color: color.font.textInBg },
  left: { transform: [{ rotate: '-90deg' }] },
  right: { transform: [{ rotate: '90deg' }] },
});
