/*
 * Shows a TileGrid in its plain look, without divider lines.
 */
import { type GridProps, type GridTile, TileGrid } from './TileGrid';

export function GridLayout<Item extends GridTile>(props: GridProps<Item>) {
  return <TileGrid {...props} look="plain" />;
}
