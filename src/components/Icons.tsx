import { StyleSheet } from 'react-native';
import Svg, { Path, type SvgProps, SvgXml } from 'react-native-svg';
import { type GlyphShape, glyphs, isGlyphName } from './kit/glyphs';

export interface IconsProps extends SvgProps {
  /** An icon document. It carries its own colours, so `fill`, `color` and `stroke` are dropped. */
  xml?: string;
  /** A glyph of the kit. */
  name?: string;
  /** Path data on a 20 x 20 grid, drawn instead of a named glyph. */
  paths?: string[];
  size?: number;
}

// In a browser a drawing would otherwise give way to the text beside it.
const KEEP_SIZE = { flexShrink: 0 };

export function Icons({ xml, name, paths, size = 26, color, fill = color, stroke, style, ...rest }: IconsProps) {
  const surface = { width: size, height: size, style: { ...KEEP_SIZE, ...StyleSheet.flatten(style) }, ...rest };
  if (xml) return <SvgXml xml={xml} {...surface} />;

  const { solid, line }: GlyphShape = !paths && isGlyphName(name) ? glyphs[name] : {};
  const filled = paths ?? (solid ? [solid] : []);
  if (filled.length === 0 && !line) return null;

  return (
    <Svg viewBox="0 0 20 20" {...surface}>
      {filled.map((d) => (
        <Path key={d} d={d} fill={fill} stroke={stroke} fillRule="evenodd" />
      ))}
      {line ? (
        <Path
          d={line}
          fill="none"
          stroke={fill ?? stroke ?? '#000000'}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ) : null}
    </Svg>
  );
}
