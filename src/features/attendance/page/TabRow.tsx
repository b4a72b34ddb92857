/*
 * Draws the row of five attendance tabs and reports presses. It keeps no state: the parent owns
 * the chosen key and passes it in, and a tab's look follows from comparing its own key with that
 * one. An entry added to TABS also widens TabKey, so code that handles the keys one by one has to
 * follow.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import * as icons from '../icons';

/**
 * The const assertion keeps the keys literal, which TabKey is derived from; the order here is the
 * order on screen.
 */
const TABS = [
  { key: 'first', label: '出勤', icon: icons.holidayIcon, activeIcon: icons.attendanceActiveIcon },
  { key: 'second', label: '病假', icon: icons.holidayIcon, activeIcon: icons.holidayActiveIcon },
  { key: 'third', label: '出差', icon: icons.businessTripIcon, activeIcon: icons.businessTripActiveIcon },
  { key: 'fourth', label: '场地挪挂', icon: icons.moveHangIcon, activeIcon: icons.moveHangActiveIcon },
  { key: 'fifth', label: '工伤', icon: icons.industrialInjuryIcon, activeIcon: icons.industrialInjuryActiveIcon },
] as const;

export type TabKey = (typeof TABS)[number]['key'];

export function TabRow({ chosen, onChoose }: { chosen: TabKey; onChoose: (key: TabKey) => void }) {
  return (
    <View role="tablist" style={styles.row}>
      {TABS.map(({ key, label, icon, activeIcon }) => {
        // One flag drives the icon, the circle, the label and the selected state given to screen
        // readers, so they cannot disagree.
        const isChosen = key === chosen;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-label={label}
            aria-selected={isChosen}
            style={styles.cell}
            onPress={() => onChoose(key)}
          >
            <View style={[styles.holder, isChosen && styles.chosenHolder]}>
              <Icons xml={isChosen ? activeIcon : icon} size={16} />
            </View>
            <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The holder's radius of 25 is half its side of 50, which makes it a circle; change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: 10 },
  cell: { flex: 1, alignItems: 'center', gap: 6 },
  holder: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.16)',
  },
  chosenHolder: { backgroundColor: color.background.blockBg },
  label: { fontSize: size.tips, lineHeight: 20, color: color.font.textIgnore },
  chosenLabel: { fontSize: size.minor, fontWeight: 'bold', color: color.font.textInBg },
});
