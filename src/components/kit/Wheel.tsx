/*
 * Draws a scrolling column whose middle row is the selection, which the parent owns as
 * `selectedIndex`. Scrolling, tapping and a new index from the parent all meet in `centredIndex`,
 * the row last centred or reported. Comparing with it keeps the directions apart: `onScroll`
 * reports only a changed row, and the layout effect scrolls only for an index that the wheel does
 * not already have.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet } from 'react-native';
import { useEvent } from '@/core/hooks/useEvent';
import { Text } from '../Text';
import { color, size } from '../theme';
import { Pressable } from './Pressable';

/**
 * Scroll offsets are multiples of this, so the rows must really have this height. With the margin
 * of two rows, the chosen row sits in the middle of a wheel five rows, or 220, high.
 */
export const WHEEL_ROW_HEIGHT = 44;
/** The free space that lets the first and the last row reach the middle. */
export const WHEEL_MARGIN = 2 * WHEEL_ROW_HEIGHT;
const SETTLE_MS = 150;

export type WheelProps = {
  options: readonly { label: string | number }[];
  selectedIndex: number;
  onChange: (index: number) => void;
  /** Names the column for a screen reader. */
  label?: string;
  testID?: string;
};

/** One column of a picker. The row in the middle is the selected one; a row is chosen by scrolling or by a tap. */
export function Wheel({ options, selectedIndex, onChange, label, testID }: WheelProps) {
  const scroller = useRef<ScrollView>(null);
  const centredIndex = useRef(selectedIndex);
  const dragging = useRef(false);
  const settleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const centre = useEvent((index: number, animated: boolean = false) => {
    // Set before scrolling, so that the scroll event after a tap finds the row known and does not
    // report it twice.
    centredIndex.current = index;
    scroller.current?.scrollTo({ y: index * WHEEL_ROW_HEIGHT, animated });
  });
  useLayoutEffect(() => {
    // Skips an index the wheel has just reported, as an instant `scrollTo` would break off the
    // user's scroll.
    if (selectedIndex !== centredIndex.current) centre(selectedIndex);
  }, [selectedIndex, centre]);
  useEffect(() => () => clearTimeout(settleTimer.current), []);

  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // An offset of 100 gives row 2, as 100 / 44 is about 2.27. Overscroll is held to the end rows,
    // and an empty list gives 0.
    const index = Math.max(0, Math.min(options.length - 1, Math.round(contentOffset.y / WHEEL_ROW_HEIGHT)));
    if (index !== centredIndex.current) {
      centredIndex.current = index;
      onChange(index);
    }
    // A browser does not snap by itself.
    clearTimeout(settleTimer.current);
    // Row 2 rests at 88, so an offset of 100 is 12 off and starts the timer. Each further scroll
    // event restarts it.
    if (Math.abs(contentOffset.y - index * WHEEL_ROW_HEIGHT) < 1) return;
    settleTimer.current = setTimeout(() => {
      if (!dragging.current) centre(centredIndex.current, true);
    }, SETTLE_MS);
  };

  // The layout effect does nothing at mount, since the ref starts at the selected index.
  // `onContentSizeChange` does the first centring, once the rows have a size.
  return (
    <ScrollView
      ref={scroller}
      role="radiogroup"
      aria-label={label}
      testID={testID}
      style={styles.wheel}
      contentContainerStyle={styles.rows}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      snapToInterval={WHEEL_ROW_HEIGHT}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onScrollBeginDrag={() => {
        dragging.current = true;
      }}
      onScrollEndDrag={() => {
        dragging.current = false;
      }}
      onContentSizeChange={() => centre(selectedIndex)}
    >
      {options.map((option, index) => {
        const distance = Math.abs(index - selectedIndex);
        return (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: rows are positions, and labels may repeat
            key={index}
            role="radio"
            aria-checked={distance === 0}
            style={styles.row}
            onPress={() => {
              centre(index);
              onChange(index);
            }}
          >
            <Text
              numberOfLines={2}
              style={[styles.text, distance === 0 && styles.selected, distance > 1 && styles.far]}
            >
              {option.label}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  rows: { paddingVertical: WHEEL_MARGIN },
  row: { height: WHEEL_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { lineHeight: 20, textAlign: 'center', color: color.font.textTips },
  selected: { fontWeight: size.midWeight, color: color.font.textMain },
  far: { opacity: 0.55 },
});
