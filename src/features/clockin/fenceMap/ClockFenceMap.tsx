/*
 * Draws a site's fences in a web view, with states for loading and failure laid over it. The props
 * other than style become one payload through buildMapPayload, and useMapPage supplies the web
 * view's props and the state of the page. The page itself is the fixed htmlContent, so only the
 * payload differs between sites.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/kit/Touchable';
import { MapWebView } from '@/components/mapPage/MapWebView';
import { useMapPage } from '@/components/mapPage/useMapPage';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { buildMapPayload, type FenceMapContent } from './buildMapPayload';
import { htmlContent } from './htmlContent';

/** A site's fences, with the driver and the truck. */
export function ClockFenceMap({ style, ...content }: FenceMapContent & { style?: StyleProp<ViewStyle> }) {
  // The payload is built anew on each render, so a changed position or fence reaches useMapPage
  // without an effect here.
  const { webView, loading, failed, retry } = useMapPage(buildMapPayload(content));
  // A failure takes the web view out of the tree and puts a full-size retry area in its place. The
  // spinner instead lies over the web view, which has to stay mounted to load.
  return (
    <View style={[styles.map, style]}>
      {failed ? (
        <Touchable onPress={retry} style={[StyleSheet.absoluteFill, styles.centred]}>
          <Text style={styles.failure}>地图加载失败，点击重试</Text>
        </Touchable>
      ) : (
        <MapWebView {...webView} html={htmlContent} title="打卡范围地图" debugMode={content.debugMode} />
      )}
      {loading && !failed ? (
        <View style={[StyleSheet.absoluteFill, styles.centred]}>
          <ActivityIndicator aria-label="地图加载中" color={color.navy} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', borderRadius: 8, backgroundColor: color.background.pageBg },
  centred: { alignItems: 'center', justifyContent: 'center' },
  failure: { fontSize: size.minor, color: color.font.textTips },
});
