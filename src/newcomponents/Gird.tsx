/*
 * Fixes the tile grid's look to `dotted`; set after the spread, it wins.
 */
import { type GridProps, type GridTile, TileGrid } from '@/components/cards/TileGrid';

export function Gird<Item extends GridTile>(props: GridProps<Item>) {
  return <TileGrid {...props} look="dotted" />;
}
