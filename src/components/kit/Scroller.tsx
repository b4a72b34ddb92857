import { createContext, type Ref, type RefObject, use, useImperativeHandle, useMemo, useRef } from 'react';
import { type NativeMethods, ScrollView, type ScrollViewProps } from 'react-native';
import { windowHeight } from '../dimensions';

interface Holder {
  scroller: RefObject<ScrollView | null>;
  restingOffset?: RefObject<number>;
}

interface Props extends ScrollViewProps, Pick<Holder, 'restingOffset'> {
  ref?: Ref<ScrollView>;
}

/** The scrolling containers that a component lies in, the nearest first. */
export const ScrollersContext = createContext<readonly Holder[]>([]);

export const useScrollers = () => use(ScrollersContext);

/**
 * The platform's scroll view, with which `scrollIntoView` can bring what lies in it into view. Whoever returns it to a
 * former place by himself reads that from `restingOffset`.
 */
export function Scroller({ restingOffset, ref, ...props }: Props) {
  const scroller = useRef<ScrollView>(null);
  const outer = useScrollers();
  const scrollers = useMemo(() => [{ scroller, restingOffset }, ...outer], [restingOffset, outer]);
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scroller.current);
  return (
    <ScrollersContext value={scrollers}>
      <ScrollView ref={scroller} {...props} />
    </ScrollersContext>
  );
}

/** Where a node stands in the window; it has no height while it is not drawn. */
export const frameOf = (node: NativeMethods | null) =>
  new Promise<{ top: number; height: number }>((resolve) => {
    if (node) node.measureInWindow((_left, top, _width, height) => resolve({ top, height }));
    else resolve({ top: 0, height: 0 });
  });

/** What stands right above the node, such as the field of a message, is to be seen with it. */
const ROOM_ABOVE = 100;
const TARGET_PLACE = 0.6;

/** Brings a node into view, if need be by scrolling what it lies in. Tells whether it can be seen then. */
export async function scrollIntoView(node: NativeMethods | null, scrollers: readonly Holder[]) {
  const frame = await frameOf(node);
  let { top } = frame;
  for (const { scroller, restingOffset } of scrollers) {
    const view = scroller.current?.getNativeScrollRef();
    if (!view) continue;
    const { scrollTop, scrollHeight, clientHeight } = view;
    const place = top - view.getBoundingClientRect().top;
    const isInView = place >= ROOM_ABOVE && place + frame.height <= clientHeight;
    const wanted = isInView ? scrollTop : scrollTop + place - clientHeight * TARGET_PLACE;
    const offset = Math.max(0, Math.min(wanted, scrollHeight - clientHeight));
    if (offset !== scrollTop) scroller.current?.scrollTo({ y: offset });
    if (restingOffset) restingOffset.current = offset;
    top += scrollTop - offset;
  }
  return frame.height > 0 && top >= 0 && top + frame.height <= windowHeight;
}
