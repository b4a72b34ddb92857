/*
 * Shows the standard toll and the buttons that start the route's navigation or report a fault of
 * it, all fed by useLegRoute.
 */
import { StyleSheet, View } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import type { LegRoute } from './useLegRoute';

export function RouteActions({ navigationMpid, roadConsume, start, report }: LegRoute) {
  // While the route is unread, or has no navigationMpid, the whole card is absent.
  if (!navigationMpid) return null;
  // Only a missing or empty toll is hidden; a toll of 0 is still shown, as “0元”.
  return (
    <View style={styles.card}>
      {(roadConsume ?? '') === '' ? null : <Text style={styles.toll}>标准路费：{roadConsume}元</Text>}
      <View style={styles.buttons}>
        <QelButton freezeTime={1} style={styles.button} onPress={start}>
          标准路线导航
        </QelButton>
        <QelButton freezeTime={1} style={[styles.button, styles.report]} onPress={report}>
          导航异常反馈
        </QelButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, padding: 16, gap: 12 },
  toll: { fontSize: size.minor, color: color.font.textEmphasisTips },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, height: 35 },
  report: { backgroundColor: color.font.textWarn },
});
