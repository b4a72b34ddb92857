/*
 * Connects two shared stores: the ids of the mounted hosts and the toast to be seen. Each host
 * enters its id on mount and takes it out on unmount; the one whose id is last draws, and the
 * others return null. When the newest goes, the one before it takes over the same toast, because
 * the toast is not held by any host.
 */
import { useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { createObservable } from './observable';
import { TopLayer } from './TopLayer';
import { type ToastKind, visibleToast } from './toast';

/**
 * In order of mounting. Each change sets a new array instead of altering the old one.
 */
const hosts = createObservable<string[]>([]);

/**
 * Path data for the 24 by 24 view box below. A kind without an entry gets no circle: `info` shows
 * text alone, `loading` a spinner.
 */
const marks: Partial<Record<ToastKind, string>> = {
  success: 'm7.5 12.3 3 3 6-6.3',
  warning: 'M12 7v6m0 3.5v.1',
  error: 'm8.5 8.5 7 7m0-7-7 7',
};

/**
 * Draws the current toast. On Android every `Modal` is a window of its own, so each root and each `Modal` holds a
 * host as its last child; only the newest host draws.
 */
export function ToastHost() {
  const id = useId();
  // The snapshot is a boolean, so a change in the list renders a host again only if its own
  // standing changes.
  const isNewest = useSyncExternalStore(hosts.subscribe, () => hosts.get().at(-1) === id);
  const current = useSyncExternalStore(visibleToast.subscribe, visibleToast.get);

  // A layout effect ends when its screen is frozen.
  useLayoutEffect(() => {
    // Removal goes by id and not by position, since hosts may leave in any order.
    hosts.set([...hosts.get(), id]);
    return () => hosts.set(hosts.get().filter((other) => other !== id));
  }, [id]);

  // Must stay below the hooks, which have to run on every render, even in a host that draws
  // nothing.
  if (!isNewest || !current) return null;
  // Only a loading toast blocks the screen: its full-size view takes the touches, while the other
  // kinds let them through.
  const isLoading = current.kind === 'loading';
  const mark = marks[current.kind];
  return (
    <TopLayer>
      <View style={[styles.screen, isLoading ? styles.blocking : styles.passive]}>
        <View
          testID="toast"
          role="status"
          aria-live="polite"
          style={[styles.box, current.kind !== 'info' && styles.boxWithMark]}
        >
          {isLoading ? <ActivityIndicator size="large" color="#ffffff" /> : null}
          {mark ? (
            <Svg width={36} height={36} viewBox="0 0 24 24" fill="none" stroke="#ffffff" strokeWidth={1.6}>
              <Circle cx={12} cy={12} r={10.5} />
              <Path d={mark} strokeLinecap="round" strokeLinejoin="round" />
            </Svg>
          ) : null}
          <Text style={styles.message}>{current.message}</Text>
        </View>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  blocking: { pointerEvents: 'auto' },
  passive: { pointerEvents: 'none' },
  box: {
    maxWidth: '76%',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 10,
    backgroundColor: 'rgba(20, 20, 20, 0.84)',
  },
  boxWithMark: { minWidth: 120, paddingVertical: 16 },
  message: { color: '#ffffff', fontSize: 15, lineHeight: 22, textAlign: 'center' },
});
