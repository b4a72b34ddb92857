/*
 * Draws the card of the current leg from the start options alone: both places, the car number and
 * the planned arrival. It holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import type { NaviStartOptions } from '@/platform/navi/types';

/**
 * The mark is drawn even when the name is missing, so the two rows keep their places.
 */
function Station({ mark, name, backgroundColor }: { mark: string; name?: string; backgroundColor: string }) {
  return (
    <View style={styles.station}>
      <Text style={[styles.mark, { backgroundColor }]}>{mark}</Text>
      <Text style={styles.name}>{name}</Text>
    </View>
  );
}

export function LegCard({ options }: { options: NaviStartOptions }) {
  // Without a formatted time the whole arrival line is left out, rather than a label with nothing
  // behind it. The car number then stays at the left edge.
  const arrival = formatTime(options.plannedArrivalTime, SHOWN_TIME);
  return (
    <View style={styles.card}>
      <Station mark="起" name={options.startLocationName} backgroundColor="#3366FF" />
      <Station mark="终" name={options.endLocationName} backgroundColor="#F53F3F" />
      <View style={styles.facts}>
        <Text style={styles.fact}>{options.carNumber}</Text>
        {arrival ? <Text style={styles.fact}>{`规定到达 ${arrival}`}</Text> : null}
      </View>
    </View>
  );
}

/**
 * The mark is a circle: its line height equals its width of 26, which also centres the character
 * vertically, and the radius of 13 is half of that. Change the three together.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, padding: 16, gap: 14 },
  station: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mark: {
    width: 26,
    lineHeight: 26,
    borderRadius: 13,
    textAlign: 'center',
    fontSize: size.tips,
    color: color.font.textInBg,
  },
  name: { flex: 1, fontSize: size.H3, fontWeight: 'bold' },
  facts: { flexDirection: 'row', justifyContent: 'space-between' },
  fact: { fontSize: size.minor, color: color.font.textTips },
});
