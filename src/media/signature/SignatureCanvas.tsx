import { memo, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { NO_BROWSER_GESTURES } from '../noBrowserGestures';
import { PEN_WIDTH, type Stroke, strokePath, strokesToPng } from './strokes';

export interface SignatureCanvasHandle {
  clear(): void;
  /** The drawing as a PNG data URL; null while nothing is drawn. */
  read(): string | null;
}

interface SignatureCanvasProps {
  ref?: Ref<SignatureCanvasHandle>;
  /**
   * For signing with the phone held sideways, beside controls that are turned 90 degrees clockwise: the picture
   * comes out upright. The canvas itself must not be transformed.
   */
  rotated?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Ink = memo(({ stroke }: { stroke: Stroke }) => (
  <Path
    d={strokePath(stroke)}
    fill="none"
    stroke="#000"
    strokeWidth={PEN_WIDTH}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
));

export function SignatureCanvas({ ref, rotated = false, style }: SignatureCanvasProps) {
  const [strokes, setStrokes] = useState<Stroke[]>([]);
  const pad = useRef({ width: 0, height: 0 });
  const origin = useRef({ x: 0, y: 0 });

  useImperativeHandle(
    ref,
    () => ({
      clear: () => setStrokes([]),
      read: () => (strokes.length > 0 ? strokesToPng(strokes, pad.current, rotated) : null),
    }),
    [strokes, rotated],
  );

  function begin({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) {
    // Once the finger leaves the canvas, Android gives its location within whichever view lies under it.
    origin.current = { x: pageX - locationX, y: pageY - locationY };
    setStrokes((drawn) => [...drawn, [{ x: locationX, y: locationY }]]);
    // Tells Android to keep the touch from a scrolling parent.
    return true;
  }

  function extend({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const point = { x: pageX - origin.current.x, y: pageY - origin.current.y };
    setStrokes((drawn) => [...drawn.slice(0, -1), [...(drawn.at(-1) ?? []), point]]);
  }

  return (
    <View
      testID="signature-canvas"
      aria-label="签名区域"
      style={[styles.canvas, NO_BROWSER_GESTURES, style]}
      onLayout={({ nativeEvent }) => {
        pad.current = nativeEvent.layout;
      }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={extend}
    >
      <View style={styles.ink}>
        <Svg width="100%" height="100%">
          {strokes.map((stroke, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: strokes are only ever appended
            <Ink key={index} stroke={stroke} />
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  canvas: { flex: 1, backgroundColor: '#FFF', overflow: 'hidden' },
  ink: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
