/*
 * Passes its props on to the virtual list and carries the card as `List.Item`.
 */
import { VirtualList, type VirtualListProps } from '@/components/list/VirtualList';
import { ListItem } from './ListItem';

export function List<Row>(props: VirtualListProps<Row>) {
  return <VirtualList {...props} />;
}

List.Item = ListItem;
