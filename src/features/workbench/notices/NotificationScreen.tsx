/*
 * Shows one notice from the notification model, with title, author and time as native text and the
 * body as an HTML page in a web view without scripts. The route's `module` only selects which of
 * the two stored notices appears. The notice itself is not loaded here, so the model has to be
 * filled beforehand.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useMount } from '@/components/hooks/useMount';
import { AboveBar } from '@/components/kit/AboveBar';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { WebView } from '@/platform/webView/WebView';
import { notification } from './model';

/**
 * Completes the fragment to a whole page. The viewport line lays the text out at the device's
 * width, and the image rule keeps wide pictures from overflowing.
 */
const pageOf = (content: string) => `<!DOCTYPE html>
<html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, user-scalable=no">
<style>body { margin: 16px; font: 15px/1.7 sans-serif; color: #333 } img { max-width: 100% }</style>
</head><body>${content}</body></html>`;

export default function NotificationScreen({ route }: ScreenProps<'NotificationDetail'>) {
  const module = route.params?.module;
  // Any module but 'home', a missing one included, selects the task notice.
  const notice = useModel(notification, (state) => (module === 'home' ? state.homeDataSource : state.dataSource));
  // Starts as true so that the spinner covers the web view from the first render.
  const [loading, setLoading] = useState(true);

  useMount(() => {
    // Only a route that names the task module reports the notice as read; without a module it is
    // shown but not reported.
    if (module && module !== 'home') void notification.updateProclamationRead({ proclamationId: notice.id });
  });

  return (
    <AboveBar style={styles.page}>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {notice.title}
        </Text>
        <View style={styles.byline}>
          <Text style={styles.detail}>{`创建人：${notice.creatorName || '--'}`}</Text>
          <Text style={styles.detail}>{`推送的时间：${notice.updateTime || notice.createTime || '--'}`}</Text>
        </View>
      </View>
      <View style={styles.page}>
        <WebView
          title="公告内容"
          source={{ html: pageOf(notice.content ?? '') }}
          scripts={false}
          onLoadStart={() => setLoading(true)}
          onLoadEnd={() => setLoading(false)}
          style={styles.page}
        />
        {loading ? <ActivityIndicator color={color.navy} style={StyleSheet.absoluteFill} /> : null}
      </View>
    </AboveBar>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.blockBg },
  head: { gap: 10, padding: 16, borderBottomWidth: size.hairlineWidth, borderColor: color.border.split },
  title: { fontSize: fontSize.big, fontWeight: size.midWeight },
  byline: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  detail: { fontSize: size.tips, color: color.font.textTips },
});
