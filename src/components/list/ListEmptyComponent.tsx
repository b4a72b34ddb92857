import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { color, size } from '../theme';

export function ListEmptyComponent({ isRefreshing }: { isRefreshing?: boolean }) {
  return isRefreshing ? null : <Text style={styles.text}>暂无数据...</Text>;
}

const styles = StyleSheet.create({
  text: { marginTop: 30, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
