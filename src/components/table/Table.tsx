/*
 * Draws a bordered table: a heading row from the columns, then one `BodyRow` for each record, or a
 * line of text when there are none. Headings and body use the same column list and cell style,
 * which keeps them aligned. All rows are created at once inside a scroll view, so the cost grows
 * with the number of records.
 */
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { color } from '../theme';
import { BodyRow, type TableColumn, tableStyles } from './BodyRow';

interface Props<Row> {
  data: readonly Row[];
  columns: readonly TableColumn<Row>[];
  /**
   * A field name or a function. Its values must differ between records, as they become React keys.
   */
  rowKey?: keyof Row | ((record: Row) => string | number);
  style?: StyleProp<ViewStyle>;
}

export function Table<Row extends object>({ data, columns, rowKey, style }: Props<Row>) {
  // With `rowKey` 'id', a record whose id is 7 gets the key '7'. Without `rowKey`, or where the
  // result is null or undefined, the row's index is used, and then a row's state stays with the
  // position when records move.
  const keyOf = (record: Row) => (typeof rowKey === 'function' ? rowKey(record) : rowKey && record[rowKey]);
  return (
    <ScrollView nestedScrollEnabled style={[styles.table, style]}>
      <View style={[tableStyles.row, styles.lineBelow]}>
        {columns.map((column, index) => (
          <View
            key={`${column.dataIndex}:${column.title}`}
            style={[tableStyles.cell, styles.headingCell, index === columns.length - 1 && styles.open, column.style]}
          >
            <Text style={tableStyles.text}>{column.title}</Text>
          </View>
        ))}
      </View>
      {data.map((record, index) => (
        <BodyRow
          key={String(keyOf(record) ?? index)}
          columns={columns}
          record={record}
          style={index < data.length - 1 && styles.lineBelow}
        />
      ))}
      {data.length === 0 ? <Text style={[tableStyles.text, styles.empty]}>暂无数据...</Text> : null}
    </ScrollView>
  );
}

/**
 * `flexGrow: 0` lets the scroll view end with its rows instead of filling the height of its
 * parent.
 */
const styles = StyleSheet.create({
  table: {
    width: '100%',
    flexGrow: 0,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: '#E5E5E5',
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: color.background.blockBg,
  },
  lineBelow: { borderBottomWidth: 1 },
  headingCell: { paddingVertical: 5 },
  open: { borderRightWidth: 0 },
  empty: { paddingVertical: 4 },
});
