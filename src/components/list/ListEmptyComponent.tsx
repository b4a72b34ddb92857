import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { type Awaiting, isLost, isPending } from '@/core/hooks/useLookUp';
import { LoadAgain } from '../LoadAgain';
import { Text } from '../Text';
import { color, size } from '../theme';

interface Props {
  isRefreshing?: boolean;
  /** The load of the rows, or of a screen's one record. Until it is answered, nobody knows that there is none. */
  load?: Awaiting;
  /** For a coloured page, on which the usual grey can hardly be read. */
  style?: StyleProp<TextStyle>;
}

/** In place of what has not been loaded: says that there is none, or that the load was lost, and then offers to repeat it. */
export function ListEmptyComponent({ isRefreshing, load, style }: Props) {
  if (isRefreshing || (load && isPending(load))) return null;
  return load && isLost(load) ? <LoadAgain lookUps={[load]} /> : <Text style={[styles.text, style]}>暂无数据...</Text>;
}

const styles = StyleSheet.create({
  text: { marginTop: 30, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
