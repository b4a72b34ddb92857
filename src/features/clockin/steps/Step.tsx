/*
 * Draws the steps of a vertical progress list: a marker with a label, and below it the step's
 * lines beside a bar that leads to the next step. `StepList` puts such steps on a card and adds a
 * footer under it. In `Step`, `state` decides marker and colours, and `enabled` alone decides
 * whether the heading can be pressed, so a step that is due can still be shown as one that cannot
 * be worked.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import type { TaskStep } from '@/core/enums';

export const STEP_BLUE = '#0600F1';
const GREY = '#A8A8A8';
/**
 * The width of the marker column. The dot is 18 wide with a margin of 1 on both sides, and the bar
 * is 2 wide with 9 on both sides, so each takes up 20 like the tick icon. With the same gap of 10
 * in both rows, the bar runs under the middle of the marker and the lines start right below the
 * label.
 */
const MARKER = 20;

interface StepProps {
  label: string;
  state: TaskStep;
  enabled: boolean;
  onPress: () => void;
  /** Stands at the right end of the row. */
  trailing?: ReactNode;
  /** The last step has no connector below it. */
  last?: boolean;
  /** The lines below the row. */
  children?: ReactNode;
}

export function Step({ label, state, enabled, onPress, trailing, last, children }: StepProps) {
  // A step that is due counts as started here: it gets a blue dot, and a finished one gets the
  // tick. Only 'NOT_STARTED' turns dot, label and connector grey.
  const started = state !== 'NOT_STARTED';
  const fill = { backgroundColor: started ? STEP_BLUE : GREY };
  // `trailing` stands outside the touchable heading, so it has its own press and works while the
  // step is disabled. The last step keeps the bar's width without colour or minimum height, which
  // leaves its lines aligned with those above.
  return (
    <View>
      <View style={styles.row}>
        <Touchable disabled={!enabled} onPress={onPress} style={styles.heading}>
          {state === 'ALREADY_FINISHED' ? (
            <Icons name="circle-check" size={MARKER} color={STEP_BLUE} />
          ) : (
            <View style={[styles.dot, fill]} />
          )}
          <Text style={[styles.label, !started && styles.waiting]}>{label}</Text>
        </Touchable>
        {trailing}
      </View>
      <View style={styles.below}>
        <View style={[styles.bar, !last && [styles.connector, fill]]} />
        <View style={styles.lines}>{children}</View>
      </View>
    </View>
  );
}

/**
 * A given `style` comes second and so overrides the default size and colour.
 */
export function StepLine({ style, children }: { style?: StyleProp<TextStyle>; children: ReactNode }) {
  return <Text style={[styles.line, style]}>{children}</Text>;
}

/** The card of steps, and what stands under it. */
export function StepList({ footer, children }: { footer?: ReactNode; children: ReactNode }) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.card}>{children}</View>
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 12, gap: 12 },
  card: { ...cardSurface, paddingHorizontal: 16, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { flex: 1, minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: MARKER - 2, height: MARKER - 2, margin: 1, borderRadius: MARKER / 2 },
  label: { fontSize: size.main, fontWeight: 'bold' },
  waiting: { color: GREY },
  below: { flexDirection: 'row', gap: 10 },
  bar: { width: 2, marginHorizontal: MARKER / 2 - 1 },
  connector: { minHeight: 80 },
  lines: { flex: 1, alignItems: 'flex-start', gap: 6, paddingBottom: 4 },
  line: { fontSize: size.minor, color: color.font.textTips },
});
