/*
 * Lays its children side by side in a paging scroller, with a row of dots beneath when there is
 * more than one. The scroll offset decides the page: the timer only asks for a scroll, and the
 * scroll events that follow set the page, which moves the dots and gives the timer its next
 * target. A drag sets the held flag, which takes the delay away from the timer until the finger
 * lifts.
 */
import { Children, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { color } from '@/components/theme';
import { useInterval } from '@/core/hooks/useInterval';

const PAGE_TIME = 4000;

interface Props {
  /** Of the carousel and of each child. */
  width: number;
  dotsBottom: number;
  children: ReactNode;
}

/** Pages sideways, by itself while its screen is in view and no finger holds it. */
export function Carousel({ width, dotsBottom, children }: Props) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const [held, setHeld] = useState(false);
  const focused = useScreenFocused();
  const count = Children.count(children);

  // The target wraps round: with 3 children of width 400, page 1 scrolls to x 800 and page 2 back
  // to x 0. The count check also keeps an empty carousel away from the modulo by zero.
  useInterval(
    () => scroller.current?.scrollTo({ x: ((page + 1) % count) * width }),
    focused && !held && count > 1 ? PAGE_TIME : null,
  );

  return (
    <>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        onScrollBeginDrag={() => setHeld(true)}
        onScrollEndDrag={() => setHeld(false)}
      >
        {children}
      </ScrollView>
      {count > 1 ? (
        <View style={[styles.dots, { bottom: dotsBottom }]}>
          {Children.map(children, (_, index) => (
            <View style={[styles.dot, index === page && styles.current]} />
          ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  dots: { position: 'absolute', alignSelf: 'center', flexDirection: 'row', gap: 6, pointerEvents: 'none' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(0,0,0,0.25)' },
  current: { backgroundColor: color.icon.light },
});
