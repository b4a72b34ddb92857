/*
 * Draws a dashed rule from a View that shows just one of its borders, the top one for a row and
 * the left one for a column.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  direction?: 'row' | 'column';
  color?: string;
  /** The line's thickness: `height` across, `width` down. */
  itemStyle?: { width?: number; height?: number };
  style?: StyleProp<ViewStyle>;
}

export const DashLine = memo(function DashLine({ direction = 'row', color = '#CCC', itemStyle, style }: Props) {
  const line: ViewStyle =
    direction === 'row'
      ? { width: '100%', borderTopWidth: itemStyle?.height ?? StyleSheet.hairlineWidth }
      : { height: '100%', borderLeftWidth: itemStyle?.width ?? StyleSheet.hairlineWidth };
  // `style` comes last, so a caller may override the computed thickness or colour.
  return <View style={[line, { borderStyle: 'dashed', borderColor: color }, style]} />;
});
