/*
 * Draws a truck outline and a name as one vector image, in a single colour and at any width.
 */
import Svg, { Circle, G, Path, Text } from 'react-native-svg';

/** The app's mark, a truck, beside its name. */
export function Logo({ width, color }: { width: number; color: string }) {
  // The height factor is the view box's own ratio, 48 / 150 = 0.32, so a width of 200 gives a
  // height of 64 and the drawing fills it without empty bands.
  return (
    <Svg role="img" aria-label="行舟" width={width} height={width * 0.32} viewBox="0 0 150 48">
      <G fill="none" stroke={color} strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M12 9h27v26H27m12-18h10l8 9v9h-3M39 35h3M3 17h16M6 25h10" />
        <Circle cx={21} cy={36} r={5} />
        <Circle cx={48} cy={36} r={5} />
      </G>
      <Text x={68} y={38} fill={color} fontSize={38} fontWeight="bold" fontFamily="sans-serif">
        行舟
      </Text>
    </Svg>
  );
}
