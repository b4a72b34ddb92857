import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { carHandover } from '../model';

/** The tank's size and the cost of filling it, if they were looked up for this very tractor. */
export function TankFigures({ carId }: { carId: string | null | undefined }) {
  const tank = useModel(carHandover, ({ tankInfo }) => (tankInfo?.carId === carId ? tankInfo : null));
  return (
    <View style={styles.lines}>
      <Text style={styles.line}>{`邮箱大小（${tank?.number ?? '--'}）L`}</Text>
      <Text style={styles.line}>{`预计加油（${tank?.cost ?? '--'}）元`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { paddingVertical: 4 },
  line: { fontSize: size.tips, color: '#666' },
});
