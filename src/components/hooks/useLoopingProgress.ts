import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/nativeDriver';

/** Runs from 0 to 1 at constant speed, again and again, with no work for the script thread. */
export function useLoopingProgress(duration: number): Animated.Value {
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [progress, duration]);

  return progress;
}
