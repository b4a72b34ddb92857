/*
 * Draws one end of a leg: a dot on a rail at the left, and beside it the place, the document
 * room's phone, the planned time and the address. Rows without a value are left out. The phone can
 * be dialled and the address copied.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/kit/Touchable';
import { copy } from '@/components/phoneNumbers';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { CopyButton } from '@/newcomponents/CopyButton';
import { dial } from '@/platform/links';
import type { SectionPojo } from '../types';

/**
 * `end` doubles as the prefix of the section's field names: 'start' reads `startLocationName`,
 * 'arrive' reads `arriveLocationName`. Renaming either value breaks these lookups.
 */
export function LegStation({ section, end }: { section: SectionPojo; end: 'start' | 'arrive' }) {
  const isStart = end === 'start';
  const phone = section[`${end}DocumentRoomPhone`];
  const address = section[`${end}LocationAddress`];
  // The planned times don't share that prefix, so they are chosen by hand.
  const time = isStart ? section.planDepartTime : section.planArriveTime;

  // Only the start draws the line, which runs down towards the arrival's dot. The copy key joins
  // section and end, so section 2 gives '2:start' and '2:arrive' and the two buttons stay
  // distinct.
  return (
    <View style={styles.station}>
      <View style={styles.rail}>
        <View style={[styles.dot, !isStart && styles.arrivalDot]} />
        {isStart ? <View style={styles.line} /> : null}
      </View>
      <View style={styles.lines}>
        <View style={styles.heading}>
          <Text style={styles.name}>{section[`${end}LocationName`]}</Text>
          {phone ? (
            <Touchable role="link" onPress={() => dial(phone)}>
              <Text style={styles.phone}>{`单证室:${phone}`}</Text>
            </Touchable>
          ) : null}
        </View>
        {time ? <Text style={styles.detail}>{time}</Text> : null}
        {address ? (
          <View style={styles.address}>
            <Text style={styles.detail}>{address}</Text>
            <CopyButton copyKey={`${section.sectionNum}:${end}`} textStyle={styles.copy} onCopy={() => copy(address)} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The line's `flex: 1` fills the rail to the height of the text beside it. `flexShrink` on
 * `detail` lets a long address wrap and leaves room for the copy button.
 */
const styles = StyleSheet.create({
  station: { flexDirection: 'row', gap: 10 },
  rail: { alignItems: 'center', paddingTop: 7 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: color.theme },
  arrivalDot: { backgroundColor: color.font.textWarn },
  line: { flex: 1, width: 1, marginTop: 6, backgroundColor: color.border.split },
  lines: { flex: 1, gap: 3, paddingBottom: 12 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: size.main, fontWeight: 'bold' },
  phone: { paddingVertical: 4, fontSize: size.tips, color: color.font.textLink },
  address: { flexDirection: 'row', alignItems: 'flex-start' },
  detail: { flexShrink: 1, fontSize: size.tips, color: color.font.textTips },
  copy: { fontSize: size.tips },
});
