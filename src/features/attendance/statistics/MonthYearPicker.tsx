/*
 * Lets the user pick a month from a sheet that slides up from the bottom. The choice is held here
 * and reported through callbacks, not passed in, so the parent learns of it only when something is
 * pressed. The arrows step the year and report it alone; pressing a month reports that month with
 * the year on display. Neither closes the sheet, which is left to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Glyph } from '@/components/kit/Glyph';
import { Backdrop } from '@/components/kit/Mask';
import { Touchable } from '@/components/kit/Touchable';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { thisMonth } from './calendar';

/**
 * Keys run from 1 to 12 to match `YearMonth`, not from 0 as in a JavaScript `Date`.
 */
const MONTHS = ['一月', '二月', '三月', '四月', '五月', '六月', '七月', '八月', '九月', '十月', '十一月', '十二月'].map(
  (name, position) => ({ key: position + 1, name }),
);

interface Props {
  isShow: boolean;
  close: () => void;
  onChangeYear?: (year: number) => void;
  onChangeMonth?: (month: { key: number; name: string }, year: number) => void;
}

/** Starts on the current month, and keeps its year and month while it is hidden. */
export function MonthYearPicker({ isShow, close, onChangeYear, onChangeMonth }: Props) {
  const [{ year, month }, setChoice] = useState(thisMonth);
  const { bottom } = useInsets();
  // Returning here, after the hooks, hides the sheet without unmounting this component, which is
  // why the choice outlives it.
  if (!isShow) return null;

  const arrow = (name: 'left' | 'right', label: string, next: number) => (
    <Touchable
      aria-label={label}
      style={styles.arrow}
      onPress={() => {
        // The chosen month is carried over: from March 2024 the right arrow leads to March 2025.
        setChoice({ year: next, month });
        onChangeYear?.(next);
      }}
    >
      <Glyph name={name} size={22} />
    </Touchable>
  );

  // A press outside the panel and the system's close request both end in `close`, with no choice
  // reported.
  return (
    <WindowLayer animationType="slide" onRequestClose={close}>
      <Backdrop style={styles.dimmed} onPress={close} />
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <View style={styles.yearRow}>
          {arrow('left', '上一年', year - 1)}
          <Text style={styles.year}>{year}</Text>
          {arrow('right', '下一年', year + 1)}
        </View>
        <View role="radiogroup" style={styles.months}>
          {MONTHS.map((entry) => (
            <Touchable
              key={entry.key}
              role="radio"
              aria-label={entry.name}
              aria-checked={entry.key === month}
              style={[styles.month, entry.key === month && styles.selected]}
              onPress={() => {
                // Stores the year on display too, so a year reached with the arrows is kept with
                // the month.
                setChoice({ year, month: entry.key });
                onChangeMonth?.(entry, year);
              }}
            >
              <Text style={[styles.name, entry.key === month && styles.selectedName]}>{entry.name}</Text>
            </Touchable>
          ))}
        </View>
      </View>
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: color.background.maskBg },
  panel: { marginTop: 'auto', backgroundColor: color.background.modalBg },
  yearRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { padding: 18 },
  year: { fontSize: 24, fontWeight: 'bold' },
  months: { flexDirection: 'row', flexWrap: 'wrap' },
  month: { width: '33.33%', height: 56, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: color.theme },
  name: { fontSize: size.main, color: color.label.main },
  selectedName: { color: color.font.textInBg },
});
