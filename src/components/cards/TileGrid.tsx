/*
 * Lays tiles out in rows of GRID_COLUMNS, each with an icon, a label and possibly a badge or dot.
 * The `look` prop picks an entry of the table at the end, which sets the sizes, the colours, the
 * kind of mark and whether divider lines are drawn. The colours of those lines come from
 * gridDividers, which works from a tile's index and the number of tiles.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { color, size } from '../theme';
import { BADGE_RED, Badge, isCounted } from './Badge';
import { GRID_COLUMNS, gridDividers } from './gridDividers';

export interface GridTile {
  text: string;
  icon?: ReactNode;
  /**
   * Drawn only by a look whose mark is 'count', and only if isCounted accepts it.
   */
  tipNum?: number | string | null;
  /**
   * Has an effect only in a look whose mark is 'dot'.
   */
  showTip?: boolean;
  /**
   * Missing or 0 draws the tile fully opaque.
   */
  opacity?: number;
  url?: string;
}

export interface GridProps<Item> {
  data: readonly Item[];
  onPress?: (item: Item) => void;
}

function Dividers({ index, count }: { index: number; count: number }) {
  // With 6 tiles in 4 columns, tile 3 ends its row and has no right line, while tiles 4 and 5 form
  // the last row and have no line below.
  const { right, below } = gridDividers(index, count);
  return (
    <>
      {right ? <LinearGradient colors={right} style={styles.rightLine} /> : null}
      {below ? <LinearGradient colors={below} start={[0, 0]} end={[1, 0]} style={styles.lowerLine} /> : null}
    </>
  );
}

export function TileGrid<Item extends GridTile>({
  data,
  onPress,
  look,
}: GridProps<Item> & { look: keyof typeof looks }) {
  // `looks` is declared further down, which works because this line first runs on render, after
  // the whole module has been evaluated.
  const { box, tile, label, divided, mark } = looks[look];
  return (
    <View style={[styles.grid, box]}>
      {data.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tiles hold no state, and several may share a route
        <View key={index} style={[styles.cell, { opacity: item.opacity || 1 }]}>
          <TouchableOpacityEm aria-label={item.text} onPress={() => onPress?.(item)} style={[styles.tile, tile]}>
            <View style={styles.icon}>
              {item.icon}
              {mark === 'count' && isCounted(item.tipNum) ? <Badge number={item.tipNum} /> : null}
              {mark === 'dot' && item.showTip ? <View style={styles.dot} /> : null}
            </View>
            <Text style={[styles.label, label]}>{item.text}</Text>
          </TouchableOpacityEm>
          {divided ? <Dividers index={index} count={data.length} /> : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / GRID_COLUMNS}%` },
  tile: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 35, height: 35, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 0, right: 0, width: 7, height: 7, borderRadius: 3.5, backgroundColor: BADGE_RED },
  /** Six characters are a little wider than a tile of a narrow phone. */
  label: { marginHorizontal: -8, textAlign: 'center', fontSize: size.minor },
  rightLine: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 1 },
  lowerLine: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
});

const boxed = { label: { marginTop: 10, color: color.label.main }, divided: true };
const backgroundColor = color.background.blockBg;

/**
 * The keys are the values that `look` accepts. A new look must set all five parts that TileGrid
 * takes out: box, tile, label, divided and mark. `as const` keeps the marks as literal types, so
 * the comparisons with 'count' and 'dot' are checked.
 */
const looks = {
  counted: { ...boxed, box: { backgroundColor, borderRadius: 10 }, tile: { height: 90 }, mark: 'count' },
  dotted: { ...boxed, box: { backgroundColor, borderRadius: 4 }, tile: { height: 100 }, mark: 'dot' },
  plain: {
    label: { marginTop: 3, color: color.font.textMain },
    divided: false,
    box: {},
    tile: { height: 70 },
    mark: 'count',
  },
} as const;
