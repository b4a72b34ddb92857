/*
 * Draws a small filled marker with an optional count or word on it, in the palette's emphasis
 * colour unless another is given.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { fontSize, color as palette } from '../theme';

type Props = { text?: string | number; color?: string; style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

/** A pill with a count or a word; a dot when it has no text. */
export function Badge({ text, color = palette.background.emphasisBg, style, textStyle }: Props) {
  // Only undefined gives the dot, so a count of 0 still shows as a pill; `textStyle` has no effect
  // on a dot.
  if (text === undefined) return <View style={[styles.dot, { backgroundColor: color }, style]} />;
  return (
    <View style={[styles.pill, { backgroundColor: color }, style]}>
      <Text numberOfLines={1} style={[styles.text, textStyle]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The pill's least width equals its height, 18, with a radius of 9: one digit sits in a circle,
 * and longer text widens it.
 */
const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  pill: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: fontSize.small, color: palette.font.textInBg },
});
