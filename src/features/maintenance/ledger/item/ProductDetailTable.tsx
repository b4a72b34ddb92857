/*
 * Draws the own-parts table of one item: a header built from `COLUMNS`, then a `Row` for each
 * product row. The rows belong to the caller, and nothing typed is kept here. An edit leaves
 * through a handler together with its whole row, and the inputs show only what the caller passes
 * back in `rows`. When `disabled` is set, the inputs cannot be edited and the add and delete
 * buttons are gone.
 */
import { type ComponentRef, useRef } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { TextInput } from '@/components/kit/TextInput';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { formatProductLabel } from '../../reports/ownParts';
import type { ProductRow } from './productRows';

/**
 * The handlers go unchanged to each `Row`. `onAdd` names no row, so the caller decides where the
 * new one goes.
 */
interface Operations {
  disabled: boolean;
  onAdd(): void;
  onDelete(row: ProductRow): void;
  onProductPress(row: ProductRow): void;
  /**
   * The text arrives exactly as typed, so any normalising is left to the caller.
   */
  onNumberChange(row: ProductRow, text: string): void;
  onHourCostChange(row: ProductRow, text: string): void;
}

/**
 * `style` is a key of `styles`, and `as const` keeps it a literal type so that `styles[style]`
 * compiles. The order must match the cells in `Row`, which use the same width styles to line up
 * with the header.
 */
const COLUMNS = [
  { title: '产品明细', style: 'product' },
  { title: '数量', style: 'quantity' },
  { title: '工时费', style: 'narrow' },
  { title: '操作', style: 'actions' },
] as const;

/** The own parts of one item. */
export function ProductDetailTable({ rows, ...operations }: Operations & { rows: readonly ProductRow[] }) {
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.header]}>
        {COLUMNS.map(({ title, style }) => (
          <View key={title} style={[styles.cell, styles[style]]}>
            <Text style={styles.text}>{title}</Text>
          </View>
        ))}
      </View>
      {rows.map((row) => (
        <Row key={row.rowId} row={row} {...operations} />
      ))}
    </View>
  );
}

function Row({ row, disabled, ...on }: Operations & { row: ProductRow }) {
  const quantity = useRef<ComponentRef<typeof TextInput>>(null);
  // An empty `productId` means that nothing is chosen yet, so the prompt stands in for the label,
  // for screen readers too.
  const label = row.productId ? formatProductLabel(row) : '请搜索选择';
  // Shared by both number inputs and spread first, so a prop written after it wins.
  const input = {
    keyboardType: 'decimal-pad',
    editable: !disabled,
    placeholderTextColor: color.input.placeholder,
    style: [styles.text, styles.input],
  } satisfies TextInputProps;

  // The quantity shows `partNum` and turns to `number` only when `partNum` is null or undefined. A
  // cleared field holds '' and therefore stays empty. Pressing the unit focuses the input beside
  // it.
  return (
    <View style={[styles.row, styles.line]}>
      <View style={[styles.cell, styles.product]}>
        <Pressable
          role="button"
          aria-label={label}
          disabled={disabled}
          onPress={() => on.onProductPress(row)}
          style={styles.press}
        >
          <Text numberOfLines={2} style={[styles.text, styles.label, !row.productId && styles.faint]}>
            {label}
          </Text>
          {disabled ? null : <Glyph name="right" size={12} color={color.font.textTips} />}
        </Pressable>
      </View>
      <View style={[styles.cell, styles.quantity]}>
        <TextInput
          {...input}
          ref={quantity}
          aria-label="数量"
          placeholder="输入"
          value={String(row.partNum ?? row.number)}
          onChangeText={(text) => on.onNumberChange(row, text)}
        />
        {row.unit ? (
          <Pressable role="button" aria-label={row.unit} onPress={() => quantity.current?.focus()}>
            <Text style={[styles.text, styles.faint]}>{row.unit}</Text>
          </Pressable>
        ) : null}
      </View>
      <View style={[styles.cell, styles.narrow]}>
        <TextInput
          {...input}
          aria-label="工时费"
          placeholder="0"
          value={String(row.hourCost ?? 0)}
          onChangeText={(text) => on.onHourCostChange(row, text)}
        />
      </View>
      <View style={[styles.cell, styles.actions]}>
        {disabled ? null : (
          <>
            <Pressable role="button" aria-label="添加产品" onPress={() => on.onAdd()} style={styles.press}>
              <Glyph name="plus" size={16} color={color.theme} />
            </Pressable>
            <Pressable role="button" aria-label="删除产品" onPress={() => on.onDelete(row)} style={styles.press}>
              <Glyph name="delete" size={16} color={color.font.textEmphasisTips} />
            </Pressable>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The actions column is fixed and the others share the rest by flex. With 395 of inner width, 315
 * remain for 5.25 shares of 60: product 180, quantity 75 and labour cost 60.
 */
const styles = StyleSheet.create({
  table: { marginVertical: 10, borderWidth: size.hairlineWidth, borderColor: color.border.split },
  row: { flexDirection: 'row' },
  header: { height: 32, backgroundColor: color.background.pageBg },
  line: { minHeight: 44, borderTopWidth: size.hairlineWidth, borderColor: color.border.split },
  cell: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  product: { flex: 3 },
  quantity: { flex: 1.25 },
  narrow: { flex: 1 },
  /** Room for two fingers. */
  actions: { width: 80 },
  press: { flex: 1, height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: size.tips, color: color.font.textMain },
  label: { flex: 1, paddingLeft: 6 },
  faint: { color: color.font.textTips },
  input: { flex: 1, minWidth: 0, height: 44, padding: 0, textAlign: 'center' },
});
