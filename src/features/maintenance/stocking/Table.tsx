/*
 * Draws ruled tables from plain arrays of cells. `Table` puts its border settings into a context,
 * and rows and cells read them there, so callers set them once. Each edge has one owner, which
 * keeps neighbouring lines from doubling: a row draws its left and top, a cell its right, and
 * `Rows` adds the bottom under its last row.
 */
import { createContext, type ReactNode, use } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TextOrElement } from '@/components/list/TextOrElement';
import { Text } from '@/components/Text';
import { color, common } from '@/components/theme';
import { sum } from '@/core/money';

const DEFAULTS = { borderWidth: 1, borderColor: String(color.border.split), horizontal: false };

/**
 * The default value means that a row outside a `Table` is still ruled, with `DEFAULTS`.
 */
const Ruling = createContext(DEFAULTS);

interface Styled {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface Columns extends Styled {
  widthArr?: readonly number[];
  flexArr?: readonly number[];
}

/** The columns and the row's left border. */
const widthOf = (widthArr: Columns['widthArr']) => widthArr && sum(widthArr) + 1;

/** A ruled grid of a `Row` and `Rows`, which take its border. When `horizontal`, it scrolls sideways. */
export function Table({
  style,
  children,
  ...own
}: Partial<typeof DEFAULTS> & Pick<Styled, 'style'> & { children: ReactNode }) {
  const ruling = { ...DEFAULTS, ...own };
  const block = <View style={[common.flex1, style]}>{children}</View>;
  const grid = ruling.horizontal ? <ScrollView horizontal>{block}</ScrollView> : block;
  return <Ruling value={ruling}>{grid}</Ruling>;
}

export function Row({
  data,
  widthArr,
  flexArr,
  height,
  style,
  textStyle,
}: Columns & { data: readonly ReactNode[]; height?: number }) {
  // With `widthArr` [80, 120] the frame is 201 wide: 200 for the cells, whose right borders lie
  // inside their widths, and 1 for the left border. Without `widthArr` the width stays undefined
  // and the layout decides.
  const { borderWidth, borderColor } = use(Ruling);
  const frame = {
    width: widthOf(widthArr),
    height,
    borderLeftWidth: borderWidth,
    borderTopWidth: borderWidth,
    borderColor,
  };
  return (
    <View role="row" style={[styles.row, frame, style]}>
      {data.map((content, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its position
        <Cell key={column} data={content} width={widthArr?.[column]} flex={flexArr?.[column]} textStyle={textStyle} />
      ))}
    </View>
  );
}

interface RowsProps extends Columns {
  data: readonly (readonly ReactNode[])[];
  heightArr?: readonly number[];
  rowHeight?: number;
}

export function Rows({ data, heightArr, rowHeight, style, ...columns }: RowsProps) {
  // The body takes the sum of the weights as its own flex, so [1, 1, 1, 1] gives 4. Its vertical
  // scrolling is switched off when the table scrolls sideways.
  const { borderWidth, borderColor, horizontal } = use(Ruling);
  const { widthArr, flexArr, textStyle } = columns;
  return (
    <ScrollView scrollEnabled={!horizontal} style={{ flex: flexArr && sum(flexArr), width: widthOf(widthArr) }}>
      {data.map((cells, index) => (
        <Row
          // biome-ignore lint/suspicious/noArrayIndexKey: rows have no identity and never move
          key={index}
          {...columns}
          data={cells}
          height={heightArr?.[index] ?? rowHeight}
          style={[style, index === data.length - 1 && { borderBottomWidth: borderWidth }]}
        />
      ))}
      {data.length === 0 ? (
        <View style={{ borderWidth, borderColor }}>
          <Text style={[styles.text, textStyle]}>暂无数据...</Text>
        </View>
      ) : null}
    </ScrollView>
  );
}

function Cell({
  data,
  width,
  flex = width ? undefined : 1,
  textStyle,
}: Pick<Styled, 'textStyle'> & { data: ReactNode; width?: number; flex?: number }) {
  const { borderWidth, borderColor } = use(Ruling);
  return (
    <View style={[styles.cell, { width, flex, borderRightWidth: borderWidth, borderColor }]}>
      <TextOrElement style={[styles.text, textStyle]}>{data}</TextOrElement>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  cell: { justifyContent: 'center' },
  text: { textAlign: 'center' },
});
