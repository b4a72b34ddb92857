/*
 * Passes its props unchanged to `VirtualList` and carries the card components as properties, so
 * one import gives both.
 */
import { ListImageItem } from './ListImageItem';
import { ListItem } from './ListItem';
import { ListSimpleItem } from './ListSimpleItem';
import { VirtualList, type VirtualListProps } from './VirtualList';

export function List<Row>(props: VirtualListProps<Row>) {
  return <VirtualList {...props} />;
}

List.Item = ListItem;
List.SimpleItem = ListSimpleItem;
List.ImageItem = ListImageItem;
