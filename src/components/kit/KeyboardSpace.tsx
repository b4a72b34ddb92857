import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

/**
 * Fills its holder down to the keyboard, for which an edge-to-edge window is not resized. It measures its place in the
 * window: `KeyboardAvoidingView` goes by the place in its holder, and so falls short by any header above that.
 */
export function KeyboardSpace({ children }: { children?: ReactNode }) {
  const frame = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [covered, setCovered] = useState(0);

  const makeRoom = useCallback(() => {
    const top = keyboardTop.current;
    if (top === undefined) return setCovered(0);
    frame.current?.measure((_x, _y, _width, height, _pageX, pageY) => setCovered(Math.max(0, pageY + height - top)));
  }, []);

  useEffect(() => {
    const follow = (top?: number) => {
      keyboardTop.current = top;
      makeRoom();
    };
    const shows = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => follow(endCoordinates.screenY));
    const hides = Keyboard.addListener('keyboardDidHide', () => follow(undefined));
    return () => {
      shows.remove();
      hides.remove();
    };
  }, [makeRoom]);

  return (
    <View ref={frame} testID="keyboard-space" onLayout={makeRoom} style={[styles.fill, { paddingBottom: covered }]}>
      {/* Absolutely placed children would ignore the padding. */}
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, pointerEvents: 'box-none' } });
