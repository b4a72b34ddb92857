import { useEffect, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { useEvent } from '@/core/hooks/useEvent';
import { steadyNow } from '@/platform/steadyClock';

/** Long enough for rows that have just arrived to be drawn and measured. */
const SETTLE_MS = 300;

interface Options {
  /** False while a load runs, and when no page is left. */
  canLoad: boolean;
  load: () => unknown;
  /** Changes whenever a page has arrived, and at no other time. */
  arrival: unknown;
  /** How near the end counts as reached, in heights of the list. */
  threshold?: number;
  /** The least time between two loads, and before the first. */
  gapMs?: number;
}

/**
 * The props with which a list asks for its next page. The platform signals the end only once, so a signal that comes
 * while nothing can be loaded is lost, and a list too short to scroll never gets another. Hence the list also asks
 * when it has come to rest with its end in view: once for each arrival or drag, so a failing page is not repeated.
 */
export function useListEnd({ canLoad, load, arrival, threshold = 0.1, gapMs }: Options) {
  const measures = useRef({ height: 0, content: 0, offset: 0 });
  const lastAsked = useRef(steadyNow());
  const askedAfter = useRef<{ arrival: unknown }>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const gapLeft = () => (gapMs === undefined ? 0 : lastAsked.current + gapMs + 1 - steadyNow());

  const ask = useEvent(() => {
    if (!canLoad || gapLeft() > 0) return;
    lastAsked.current = steadyNow();
    askedAfter.current = { arrival };
    load();
  });

  const askIfAtEnd = useEvent(() => {
    const { height, content, offset } = measures.current;
    // A list on a covered screen measures as empty, though its end is not in view.
    if (height === 0 || content === 0 || content - height - offset > threshold * height) return;
    if (askedAfter.current && Object.is(askedAfter.current.arrival, arrival)) return;
    if (gapLeft() > 0) timer.current = setTimeout(askIfAtEnd, gapLeft());
    else ask();
  });

  const lookAgain = useEvent((measured: Partial<typeof measures.current> = {}) => {
    Object.assign(measures.current, measured);
    clearTimeout(timer.current);
    if (canLoad) timer.current = setTimeout(askIfAtEnd, SETTLE_MS);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: either change may leave a page to ask for
  useEffect(() => {
    lookAgain();
    return () => clearTimeout(timer.current);
  }, [canLoad, arrival, lookAgain]);

  return {
    onEndReachedThreshold: threshold,
    onEndReached: ask,
    // A list reports the layout of its empty view here too, which must not pass for its own height.
    onLayout: ({ nativeEvent }) => lookAgain({ height: Math.max(measures.current.height, nativeEvent.layout.height) }),
    onContentSizeChange: (_width, content) => lookAgain({ content }),
    onScroll: ({ nativeEvent }) => lookAgain({ offset: nativeEvent.contentOffset.y }),
    onScrollBeginDrag() {
      if (canLoad) askedAfter.current = undefined;
    },
  } satisfies Partial<FlatListProps<unknown>>;
}

export type ListEnd = ReturnType<typeof useListEnd>;
