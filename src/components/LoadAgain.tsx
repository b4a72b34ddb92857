import { StyleSheet, View } from 'react-native';
import { type Awaiting, isLost, reloadLost } from '@/core/hooks/useLookUp';
import { Button } from './kit/Button';
import { Text } from './Text';
import { color, size } from './theme';

/** Says that a look-up got no answer and offers to ask again. It draws nothing while none is lost. */
export function LoadAgain({ lookUps }: { lookUps: readonly Awaiting[] }) {
  if (!lookUps.some(isLost)) return null;
  return (
    <View role="status" style={styles.notice}>
      <Text style={styles.text}>数据加载失败，请检查网络</Text>
      <Button size="small" color={color.theme} onPress={() => reloadLost(lookUps)}>
        重新加载
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, backgroundColor: '#FFF7E8' },
  text: { flex: 1, fontSize: size.minor, color: color.font.textMain },
});
