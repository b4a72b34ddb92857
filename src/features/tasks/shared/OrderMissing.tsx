import { StyleSheet, View } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { cardSurface, color } from '@/components/theme';

/** Stands in the place of an order that did not load. Without `onReload` it is not even known which order. */
export function OrderMissing({ onReload, loading }: { onReload?: () => void; loading?: boolean }) {
  return (
    <View style={styles.card}>
      <Text style={styles.text}>{onReload ? '未获取到订单信息' : '未获取到订单信息，请返回重试'}</Text>
      {onReload ? (
        <QelButton freezeTime={1} loading={loading} onPress={onReload}>
          重新加载
        </QelButton>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, margin: 16, padding: 24, gap: 16 },
  text: { textAlign: 'center', color: color.font.textTips },
});
