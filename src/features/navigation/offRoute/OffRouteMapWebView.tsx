/*
 * Turns an order's off-route detail into a drawn map with its own loading and failure views. The
 * query result becomes the payload for `useMapPage`, which gives back the props of the web view
 * together with the loading and failure state and a retry function. The page's markup is constant,
 * so a new order or the debug flag reaches it as payload and not as new HTML.
 */
import { useQuery } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { MapWebView } from '@/components/mapPage/MapWebView';
import { useMapPage } from '@/components/mapPage/useMapPage';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { selectOffRouteDetail } from '@/features/tasks/api';
import { htmlContent } from './htmlContent';
import { processMapData } from './mapData';
import type { OffRouteMapData } from './types';

/** Fetched at each showing, with the answer of the last one meanwhile. A failure keeps that, or else gives the empty map. */
const useMapData = (orderId: string) =>
  useQuery({
    queryKey: ['selectOffRouteDetail', { orderId }],
    // An answer that is not a success does not throw here, so the query still ends with data to
    // draw.
    async queryFn({ client, queryKey }) {
      const answer = await selectOffRouteDetail({ orderId });
      // The query key contains the order id, so the fallback can only be earlier data of the same
      // order. After a success this is undefined, and the new answer wins.
      const shown = isSuccess(answer) ? undefined : client.getQueryData<OffRouteMapData>(queryKey);
      // `processMapData` returns an object even for null, which matters because the query library
      // does not accept undefined as a result.
      return shown ?? processMapData(dataOf(answer));
    },
    enabled: Boolean(orderId),
  }).data;

export function OffRouteMapWebView({ orderId, debugMode }: { orderId: string; debugMode: boolean }) {
  const data = useMapData(orderId);
  // The flag travels inside the map data, and the page reads `debugEnabled` before it draws. While
  // the data is still undefined the payload stays undefined too, even in debug mode.
  const payload = data && debugMode ? { ...data, debugEnabled: true } : data;
  const { webView, loading, failed, retry } = useMapPage(payload, { showsOwnErrors: true });

  // This view takes the place of the map instead of covering it, so the web view is unmounted
  // until the failure is cleared.
  if (failed) {
    return (
      <View style={styles.centred}>
        <Text>加载地图失败</Text>
        <QelButton freezeTime={1} onPress={retry} style={styles.retry}>
          点击重试
        </QelButton>
      </View>
    );
  }
  // While loading, the map stays mounted and dimmed under the spinner, whose layer lets touches
  // through.
  return (
    <View style={styles.map}>
      <MapWebView
        {...webView}
        title="偏航地图"
        html={htmlContent}
        debugMode={debugMode}
        style={loading && styles.dimmed}
      />
      {loading ? (
        <View style={[StyleSheet.absoluteFill, styles.centred, styles.untouchable]}>
          <ActivityIndicator aria-label="加载中" size="large" color={color.navy} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  dimmed: { opacity: 0.3 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  retry: { width: 140 },
  untouchable: { pointerEvents: 'none' },
});
