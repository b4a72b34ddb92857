import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ShowFoot } from '@/core/paging/selectPage';
import { Text } from '../Text';
import { color, size } from '../theme';

export function NoMoreData() {
  return <Text style={styles.noMore}>没有更多数据了</Text>;
}

export function LoadingFooter({ showFootType, isHasList }: { showFootType?: number; isHasList?: boolean }) {
  switch (showFootType) {
    case ShowFoot.allLoaded:
      return isHasList ? <NoMoreData /> : <View />;
    case ShowFoot.loadingMore:
      return <ActivityIndicator size="small" color={color.navy} aria-label="加载更多" style={styles.line} />;
    case ShowFoot.idle:
      return <View style={styles.line} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  noMore: { marginVertical: 10, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  // One height with and without the spinner: a list whose length changes signals its end again, so a page that
  // fails would be asked for without pause.
  line: { height: 20, margin: 10 },
});
