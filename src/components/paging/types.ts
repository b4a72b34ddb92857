import type { ReactNode } from 'react';
import type { FlatListProps, ListRenderItem, StyleProp, ViewStyle } from 'react-native';

export interface PageQuery {
  page: number;
  pageSize: number;
  /** True for a load of page 1. A list that keeps its own rows does not send it. */
  isRefresh?: boolean;
}

export interface PagedListViewProps<Row> {
  renderItem: ListRenderItem<Row>;
  keyExtractor: (row: Row, index: number) => string | number | null | undefined;
  pageSize?: number;
  /** Null leaves the area of an empty list blank. */
  emptyView?: (() => ReactNode) | null;
  ListHeaderComponent?: FlatListProps<Row>['ListHeaderComponent'];
  ItemSeparatorComponent?: FlatListProps<Row>['ItemSeparatorComponent'];
  style?: StyleProp<ViewStyle>;
}

/** The rows of a list whose holder keeps them. */
export interface HeldRows<Row> {
  dataSource?: readonly Row[] | null;
  total?: number | null;
  /** Change it whenever page 1 is loaded past the list, so that the next page asked for is 2. */
  restartKey?: unknown;
}

export const DEFAULT_PAGE_SIZE = 10;
