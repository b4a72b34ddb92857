/*
 * Builds pull to refresh for the browser out of mouse and touch events. The component wraps the
 * scroll view in a div; on mount it enters that div in `pullables` and has `watchPulls` follow its
 * drags. A drag that is long enough shows the disc, and letting go refreshes. The phone control
 * reaches the same handler through the map, without a drag.
 */
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { addPhoneControls } from './phone';
import type { RefreshControlProps } from './RefreshControl';

declare module './phone' {
  interface PhoneControls {
    /** Pulls the list that is in view; false when there is none. */
    pullToRefresh(): boolean;
  }
}

const PULL_DISTANCE = 70;
/**
 * A map keeps the order of insertion, so the list mounted last comes last.
 */
const pullables = new Map<HTMLElement, () => void>();

/**
 * A list moved out sideways does not count: with a left edge of -400 and a width of 400, its
 * middle is at -200. A height of 0 rules out one that is not laid out.
 */
function isInView(holder: HTMLElement) {
  const { left, width, height } = holder.getBoundingClientRect();
  const middle = left + width / 2;
  return height > 0 && middle > 0 && middle < window.innerWidth && !holder.closest('[aria-hidden="true"]');
}

addPhoneControls({
  pullToRefresh() {
    // Of several lists in view the one mounted last is pulled. The result is true even when that
    // list is already refreshing and ignores the pull.
    const pull = [...pullables].findLast(([holder]) => isInView(holder))?.[1];
    pull?.();
    return pull !== undefined;
  },
});

/** Follows a finger or the mouse that drags down from the top of the scroll view. Returns the way to stop. */
function watchPulls(holder: HTMLElement, onArmed: (armed: boolean) => void, onPull: () => void) {
  // One signal takes off every listener. Capturing lets them run before the handlers of the cards
  // inside, and passive listeners do not hold up scrolling.
  const stop = new AbortController();
  const options = { signal: stop.signal, capture: true, passive: true };
  const heightOf = (event: MouseEvent | TouchEvent) =>
    'touches' in event ? (event.touches[0]?.clientY ?? 0) : event.clientY;
  let from: number | undefined;
  let armed = false;
  let pulled = false;

  function start(event: MouseEvent | TouchEvent) {
    // A drag counts only if it begins with the list at its top. The scroll view must be the
    // holder's first element; otherwise `from` stays undefined, and `move` and `end` do nothing.
    from = holder.firstElementChild?.scrollTop === 0 ? heightOf(event) : undefined;
    pulled = false;
  }
  function move(event: MouseEvent | TouchEvent) {
    if (from === undefined) return;
    // Measured anew on each move, so dragging back up disarms: from 100, a height of 171 arms and
    // 170 does not.
    armed = heightOf(event) - from > PULL_DISTANCE;
    onArmed(armed);
  }
  function end() {
    if (from === undefined) return;
    // The right side is read before anything is assigned, so `pulled` receives the old `armed`.
    [from, pulled, armed] = [undefined, armed, false];
    onArmed(false);
    if (pulled) onPull();
  }

  for (const type of ['mousedown', 'touchstart'] as const) holder.addEventListener(type, start, options);
  // Heard on the window, because the pointer may leave the holder before it is released.
  for (const type of ['mousemove', 'touchmove'] as const) window.addEventListener(type, move, options);
  for (const type of ['mouseup', 'touchend', 'touchcancel'] as const) window.addEventListener(type, end, options);
  // A mouse that pulls and lets go on one card would also open that card.
  holder.addEventListener(
    'click',
    (event) => {
      if (pulled) event.stopPropagation();
      pulled = false;
    },
    options,
  );
  return () => stop.abort();
}

export function RefreshControl({ refreshing, onRefresh, children, style }: RefreshControlProps) {
  const holderRef = useRef<HTMLDivElement>(null);
  const [armed, setArmed] = useState(false);
  // Sees the `refreshing` and `onRefresh` of the latest render, so the effect below can run once
  // and keep its listeners.
  const pull = useEffectEvent(() => {
    if (!refreshing) onRefresh?.();
  });

  useEffect(() => {
    const holder = holderRef.current;
    if (!holder) return;
    pullables.set(holder, () => pull());
    const stopWatching = watchPulls(holder, setArmed, () => pull());
    return () => {
      pullables.delete(holder);
      stopWatching();
    };
  }, []);

  // The scroll view keeps its style, so only its share of the room is repeated here.
  const flex = StyleSheet.flatten(style)?.flex ?? '1 1 auto';
  return (
    <div ref={holderRef} style={{ ...holderStyle, flex }}>
      {children}
      {refreshing || armed ? (
        <View style={styles.disc}>
          <ActivityIndicator aria-label="刷新" color="#000" />
        </View>
      ) : null}
    </div>
  );
}

/**
 * `position` anchors the disc. `minHeight: 0` lets the holder shrink below its content, so that
 * the list scrolls instead of growing.
 */
const holderStyle: CSSProperties = { position: 'relative', display: 'flex', flexDirection: 'column', minHeight: 0 };

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    padding: 9,
    borderRadius: 19,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px rgba(0,0,0,0.3)',
    pointerEvents: 'none',
  },
});
