/*
 * Draws one record of a table as a row with a cell for each column, and holds the styles that the
 * heading row of `Table` shares with it. A cell shows what the column's `render` gives, or else
 * the field that `cellText` finds through `dataIndex`. The column's own style is laid over the
 * standard cell.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextOrElement } from '../list/TextOrElement';
import { color, size } from '../theme';

/**
 * Title and `dataIndex` together form the React key of a cell, so no two columns of a table may
 * share both.
 */
export interface TableColumn<Row> {
  title?: string;
  /** A field of the record, or two levels of fields joined by a dot. */
  dataIndex: string;
  style?: StyleProp<ViewStyle>;
  /**
   * When given, it decides the cell alone, and `dataIndex` then serves only for the key.
   */
  render?: (record: Row) => ReactNode;
}

/**
 * Follows at most two fields and drops the rest: 'reason.value.ignored' reads
 * `record.reason.value`. A missing or non-object holder on the way gives undefined instead of
 * throwing.
 */
function cellText(record: object, dataIndex: string) {
  const value = dataIndex
    .split('.', 2)
    .reduce<unknown>(
      (holder, field) => (holder && typeof holder === 'object' ? Reflect.get(holder, field) : undefined),
      record,
    );
  // The check is by type and not by truth, so 0 is shown. Null, booleans and objects give no text.
  return typeof value === 'string' || typeof value === 'number' ? value : undefined;
}

interface Props<Row> {
  columns: readonly TableColumn<Row>[];
  record: Row;
  style?: StyleProp<ViewStyle>;
}

export function BodyRow<Row extends object>({ columns, record, style }: Props<Row>) {
  return (
    <View style={[tableStyles.row, style]}>
      {columns.map(({ title, dataIndex, render, style: cellStyle }) => (
        <View key={`${dataIndex}:${title}`} style={[tableStyles.cell, cellStyle]}>
          <TextOrElement style={tableStyles.text}>
            {render ? render(record) : cellText(record, dataIndex)}
          </TextOrElement>
        </View>
      ))}
    </View>
  );
}

export const tableStyles = StyleSheet.create({
  row: { flexDirection: 'row', borderColor: '#E5E5E5' },
  cell: {
    flex: 1,
    paddingVertical: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderColor: '#E5E5E5',
    backgroundColor: color.background.blockBg,
  },
  text: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
