/*
 * Draws the head of the location view: a pin, the place in at most two lines with the day below,
 * and any children beside them.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { DATE } from '@/core/helpers/time';
import { addressClockIn } from '@/icons/fields';

/**
 * Exported because the drawer decides when it applies; the header itself has no fallback for a
 * missing place.
 */
export const LOCATING = '获取位置中...';

/** Where and on which day the driver clocks in. The children stand at the right. */
export function PlaceHeader({ place, children }: { place?: string; children?: ReactNode }) {
  // The day comes from the phone's clock at each render, not from the server.
  return (
    <View style={styles.header}>
      <Icons xml={addressClockIn} size={15} style={styles.pin} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.place}>
          {place}
        </Text>
        <Text style={styles.date}>{dayjs().format(DATE)}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, paddingBottom: 12 },
  pin: { marginTop: 4 },
  texts: { flex: 1, gap: 2 },
  place: { fontSize: size.main, lineHeight: 22, fontWeight: size.midWeight },
  date: { fontSize: size.minor, color: color.font.textTips },
});
