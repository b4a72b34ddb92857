/*
 * Draws a named icon from its path data, scaled from a 20 by 20 grid to the wanted size.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { color as palette } from '../theme';
import { type GlyphName, type GlyphShape, glyphs } from './glyphs';

export type GlyphProps = { name: GlyphName; size?: number; color?: string; style?: StyleProp<ViewStyle> };

export function Glyph({ name, size = 26, color = palette.icon.iconMain, style }: GlyphProps) {
  // A shape can have a filled part, a stroked part or both; the stroke is drawn last, over the
  // fill. Its width scales too: 1.5 becomes 1.95 at size 26.
  const { line, solid }: GlyphShape = glyphs[name];
  return (
    <Svg testID={`glyph-${name}`} width={size} height={size} viewBox="0 0 20 20" style={[{ flexShrink: 0 }, style]}>
      {solid ? <Path d={solid} fill={color} fillRule="evenodd" /> : null}
      {line ? (
        <Path d={line} fill="none" stroke={color} strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round" />
      ) : null}
    </Svg>
  );
}
