/*
 * Puts the off-route map in a drawer with a colour legend on top. The map is keyed by the order
 * id, so another order mounts a fresh web view instead of redrawing the old one. Without an id the
 * empty string switches the query off, and nothing is requested.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { LINE_COLORS } from '../offRoute/mapData';
import { OffRouteMapWebView } from '../offRoute/OffRouteMapWebView';

/**
 * Takes its colours from the same constants as the page's script, so the legend matches the drawn
 * lines.
 */
const LEGEND = [
  { label: '标准', backgroundColor: LINE_COLORS.standard },
  { label: '实际', backgroundColor: LINE_COLORS.actual },
  { label: '异常', backgroundColor: LINE_COLORS.offRoute },
];

/**
 * Rendered after the map and positioned absolutely, so it lies over the map's upper right corner
 * without taking space from it.
 */
function OffRouteMapLegend() {
  return (
    <View style={styles.legend}>
      {LEGEND.map(({ label, backgroundColor }) => (
        <View key={label} style={styles.row}>
          <View style={[styles.bar, { backgroundColor }]} />
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The drawer is memoised with a shallow comparison, so a caller that passes a new `setVisible` at
 * each render loses the benefit.
 */
interface Props {
  orderId?: string;
  visible?: boolean;
  setVisible(visible: boolean): void;
  debugMode?: boolean;
}

/** An order's standard route, the track that was driven, and where it left the route. */
export const OffRouteMapDrawer = memo(({ orderId = '', visible = false, setVisible, debugMode = false }: Props) => (
  <NewDrawer
    isOpen={visible}
    drawerHeight={windowHeight * 0.85}
    showRightCloseIcon
    closeDrawer={() => setVisible(false)}
  >
    <OffRouteMapWebView key={orderId} orderId={orderId} debugMode={debugMode} />
    <OffRouteMapLegend />
  </NewDrawer>
));

const styles = StyleSheet.create({
  legend: {
    position: 'absolute',
    top: 30,
    right: 0,
    padding: 8,
    gap: 4,
    borderBottomLeftRadius: 6,
    backgroundColor: color.background.blockBg,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bar: { width: 18, height: 4, borderRadius: 2 },
  label: { fontSize: 11 },
});
