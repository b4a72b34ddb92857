/*
 * Slides a panel up from below the window when it mounts and down again when it closes. The
 * backdrop, the window's close request and the children all close it through the same handleClose,
 * which calls onClose after the slide. The owner then has to unmount it, since the panel has no
 * visible flag and would stay below the window's edge.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { useInsets } from '@/components/hooks/useInsets';
import { Backdrop } from '@/components/kit/Mask';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { color } from '@/components/theme';
import { SHADE } from '../look';

const SLIDE_IN_MS = 250;
const SLIDE_OUT_MS = 200;

interface Props {
  /** Called once the closing slide has ended. */
  onClose: () => void;
  /** Drawn over the whole window. */
  overlay?: ReactNode;
  children: (handleClose: () => void) => ReactNode;
}

/** A bottom panel in a window of its own, open while it is mounted. */
export function SlidingPanel({ onClose, overlay, children }: Props) {
  const { bottom } = useInsets();
  // Starts one window height down, which is out of sight. The initializer runs once, so renders
  // during the slide keep the same animated value.
  const [translateY] = useState(() => new Animated.Value(windowHeight));

  useEffect(() => {
    Animated.timing(translateY, { toValue: 0, duration: SLIDE_IN_MS, useNativeDriver: true }).start();
  }, [translateY]);

  // A second press during the slide starts a new animation on the same value and ends the first
  // with finished false, so onClose runs once, for the slide that reaches its end.
  const handleClose = () =>
    Animated.timing(translateY, { toValue: windowHeight, duration: SLIDE_OUT_MS, useNativeDriver: true }).start(
      ({ finished }) => finished && onClose(),
    );

  return (
    <WindowLayer animationType="fade" onRequestClose={handleClose}>
      <Backdrop style={styles.shade} onPress={handleClose} />
      <Animated.View style={[styles.panel, { paddingBottom: 16 + bottom, transform: [{ translateY }] }]}>
        <View style={styles.grabBar} />
        {children(handleClose)}
      </Animated.View>
      {overlay}
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: SHADE },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 12,
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.background.blockBg,
  },
  grabBar: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 10,
    borderRadius: 2,
    backgroundColor: color.border.split,
  },
});
