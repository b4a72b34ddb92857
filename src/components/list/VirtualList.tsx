import type { Ref } from 'react';
import { FlatList, type FlatListProps, type ScrollViewProps } from 'react-native';
import { RefreshControl } from '@/platform/RefreshControl';
import { Scroller } from '../kit/Scroller';

export type VirtualListProps<Row> = Omit<FlatListProps<Row>, 'children'> & { ref?: Ref<FlatList<Row>> };

/** Screens of rows that stay mounted; the platform's 21 is too many cards for a cheap phone. */
const WINDOW_SIZE = 7;

const renderScroller = (props: ScrollViewProps) => <Scroller {...props} />;

/**
 * The platform's virtualised list, with a pull to refresh that also works in a browser. Taps reach what lies in it while
 * the keyboard is open.
 */
export function VirtualList<Row>({ onRefresh, refreshing, ...props }: VirtualListProps<Row>) {
  return (
    <FlatList
      renderScrollComponent={renderScroller}
      windowSize={WINDOW_SIZE}
      keyboardShouldPersistTaps="handled"
      refreshControl={onRefresh ? <RefreshControl refreshing={refreshing ?? false} onRefresh={onRefresh} /> : undefined}
      {...props}
    />
  );
}
