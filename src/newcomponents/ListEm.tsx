/*
 * Switches one block between nothing, a spinner and its children, by two flags alone. The
 * pressable row that goes with it is reached as `ListEm.Item`; neither keeps state.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextOrElement } from '@/components/list/TextOrElement';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';

interface Props {
  hide?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * `hide` is tested first, so a hidden block shows no spinner even while it loads. The children are
 * unmounted during loading and lose their state, and `style` applies only to the view around them.
 */
export function ListEm({ hide, loading, style, children }: Props) {
  if (hide) return null;
  if (loading) return <ActivityIndicator size="large" color={color.navy} style={styles.spinner} />;
  return <View style={style}>{children}</View>;
}

interface ItemProps {
  prefix?: ReactNode;
  prefixTextStyle?: StyleProp<TextStyle>;
  extra?: ReactNode;
  extraStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  hasLine?: boolean;
  onPress?: () => void;
  children?: ReactNode;
}

/**
 * A row without `onPress` can still be touched, to no effect. `contentStyle` styles the row
 * itself, not its text, and comes last, so it can override the height of 50 or the line below.
 */
function ListEmItem({ hasLine = true, onPress, ...props }: ItemProps) {
  return (
    <TouchableOpacityEm onPress={() => onPress?.()} style={[styles.row, hasLine && styles.line, props.contentStyle]}>
      <TextOrElement style={props.prefixTextStyle}>{props.prefix}</TextOrElement>
      <Text numberOfLines={1} style={[styles.content, props.contentTextStyle]}>
        {props.children}
      </Text>
      <View style={props.extraStyle}>
        <TextOrElement>{props.extra}</TextOrElement>
      </View>
    </TouchableOpacityEm>
  );
}

ListEm.Item = ListEmItem;

const styles = StyleSheet.create({
  spinner: { marginVertical: 20 },
  row: {
    height: 50,
    paddingHorizontal: size.standardPaddingHorizontal,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  line: { borderBottomWidth: 1, borderColor: '#f2f2f2' },
  content: { flex: 1 },
});
