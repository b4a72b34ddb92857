/*
 * Draws a sideways strip of months and keeps the active one near the middle of the window. The
 * choice itself belongs to the parent: a press reports the index, and the highlight follows
 * activeIndex when it comes back.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import type { MonthEntry } from './types';

/**
 * The room one chip takes, margins included: the style sets 47 of width plus 4 on either side. The
 * scroll sum relies on this, so change them together.
 */
const CHIP_WIDTH = 55;

interface Props {
  months: readonly MonthEntry[];
  activeIndex: number;
  onChoose: (index: number) => void;
}

export function MonthStrip({ months, activeIndex, onChoose }: Props) {
  const strip = useRef<ScrollView>(null);
  // In a window 390 wide, index 12 scrolls to 12.5 * 55 - 195 = 492.5. Index 0 would give -167.5
  // and is held at 0.
  const centre = (index: number, animated: boolean) =>
    strip.current?.scrollTo({ x: Math.max(0, (index + 0.5) * CHIP_WIDTH - windowWidth / 2), animated });

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      onContentSizeChange={() => centre(activeIndex, false)}
    >
      {months.map((entry, index) => (
        <MonthFlatListItem
          key={entry.key}
          entry={entry}
          isActive={index === activeIndex}
          onPress={() => {
            onChoose(index);
            // A new highlight leaves the content's size alone, so onContentSizeChange does not do
            // this scroll. That handler places the strip, without animation, once the chips are
            // laid out.
            if (index !== activeIndex) centre(index, true);
          }}
        />
      ))}
    </ScrollView>
  );
}

function MonthFlatListItem({
  entry,
  isActive,
  onPress,
}: {
  entry: MonthEntry;
  isActive: boolean;
  onPress: () => void;
}) {
  return (
    <Pressable
      role="tab"
      aria-label={`${entry.year}年${entry.month}月`}
      aria-selected={isActive}
      style={[styles.chip, isActive && styles.active]}
      onPress={onPress}
    >
      <Text style={styles.month}>{entry.month}</Text>
      <Text style={styles.year}>{entry.year}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginVertical: 8 },
  chip: {
    width: CHIP_WIDTH - 8,
    marginHorizontal: 4,
    paddingVertical: 4,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: 'transparent',
  },
  active: { borderColor: color.font.textInBg, backgroundColor: 'rgba(255,255,255,0.2)' },
  month: { fontSize: fontSize.big, fontWeight: 'bold', color: color.font.textInBg },
  year: { fontSize: fontSize.smaller, color: color.font.textInBg },
});
