/*
 * Moves a screen-sized translucent gradient, whose bottom border is the bright line, by a looping
 * progress value.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet } from 'react-native';
import { windowHeight, windowWidth } from './dimensions';
import { useLoopingProgress } from './hooks/useLoopingProgress';

/** A green line that sweeps down the screen without end. */
export function ScanAnimate() {
  // The overlay rests one screen height above the top. On a screen 800 high its bottom edge runs
  // from 0 to 800 as the progress goes from 0 to 1.
  const translateY = useLoopingProgress(2000).interpolate({ inputRange: [0, 1], outputRange: [0, windowHeight] });
  return (
    <Animated.View style={[styles.overlay, { transform: [{ translateY }] }]}>
      <LinearGradient colors={['rgba(0, 255, 51, 0)', 'rgba(0, 255, 51, 0.2)']} style={styles.glow} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    left: 0,
    top: -windowHeight,
    width: windowWidth,
    height: windowHeight,
    zIndex: 1000,
    pointerEvents: 'none',
  },
  glow: { flex: 1, borderBottomWidth: 2, borderBottomColor: 'rgba(0, 255, 51, 0.9)' },
});
