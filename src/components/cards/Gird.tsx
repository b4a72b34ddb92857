/*
 * Shows a TileGrid in its counted look, whatever the props hold.
 */
import { type GridProps, type GridTile, TileGrid } from './TileGrid';

export function Gird<Item extends GridTile>(props: GridProps<Item>) {
  return <TileGrid {...props} look="counted" />;
}
