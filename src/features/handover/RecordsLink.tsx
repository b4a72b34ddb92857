import { StyleSheet } from 'react-native';
import { isCounted } from '@/components/cards/Badge';
import { Badge } from '@/components/kit/Badge';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { size } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { carHandover } from './model';

export function RecordsLink({ onOpen }: { onOpen?: () => void }) {
  const navigation = useAppNavigation();
  const recordCount = useModel(carHandover, (state) => state.recordCount);

  function open() {
    onOpen?.();
    navigation.navigate('VehicleHandoverRecords');
  }

  return (
    <TouchableOpacityEm aria-label="交接记录" style={styles.link} onPress={open}>
      <Text numberOfLines={1} style={styles.text}>
        交接记录
      </Text>
      {isCounted(recordCount) ? <Badge text={recordCount} style={styles.badge} /> : null}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  link: { paddingVertical: 12 },
  text: { fontSize: size.minor },
  badge: { position: 'absolute', top: 0, right: -9 },
});
