import { StyleSheet } from 'react-native';
import { type Awaiting, isLost } from '@/core/hooks/useLookUp';
import { LoadAgain } from '../LoadAgain';
import { Text } from '../Text';
import { color, size } from '../theme';

interface Props {
  isRefreshing?: boolean;
  /** The load of the rows. While it is lost, nobody knows that there are none. */
  load?: Awaiting;
}

export function ListEmptyComponent({ isRefreshing, load }: Props) {
  if (isRefreshing) return null;
  return load && isLost(load) ? <LoadAgain lookUps={[load]} /> : <Text style={styles.text}>暂无数据...</Text>;
}

const styles = StyleSheet.create({
  text: { marginTop: 30, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
