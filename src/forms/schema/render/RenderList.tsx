/*
 * Draws the rows of a list field with buttons to add and delete them. `RenderList` turns the child
 * paths into rows with stable keys and leaves the look to `SimpleList` or `CustomList`. Both
 * buttons change the store, which works out the children anew; the only state kept here is the
 * keys of deleted rows.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common } from '@/components/theme';
import { useStore, useStore2 } from '../contexts';
import { type Field, listSettingsOf } from '../state/resolveFields';
import type { ResolvedEntry } from '../types';

interface Row {
  key: number;
  fields: ReactNode;
  deleteItem: () => void;
}

interface ListProps {
  schema: ResolvedEntry;
  rows: Row[];
  addItem: () => void;
}

export function RenderList({ list, renderRow }: { list: Field; renderRow: (rowPath: string) => ReactNode }) {
  const { store } = useStore();
  // A deleted row's key is never used again, so the widgets of the rows below move up with their own state.
  const [retiredKeys, setRetiredKeys] = useState<number[]>([]);

  let nextKey = 0;
  const rows = list.children.map((rowPath, index): Row => {
    // Keys count upwards and skip the retired ones. When the middle of the rows 0, 1 and 2 is
    // deleted, the remaining two get 0 and 2, and a row added later gets 3.
    while (retiredKeys.includes(nextKey)) nextKey += 1;
    const key = nextKey++;
    const deleteItem = () => {
      // Has to go with the store's deletion. Without it the keys would close up, React would
      // remove the last row's widgets, and the rows below the deleted one would show their
      // neighbour's state. The updater form keeps every key when several deletions come before the
      // next render.
      setRetiredKeys((keys) => [...keys, key]);
      store.deleteItem(list.path, index);
    };
    return { key, fields: renderRow(rowPath), deleteItem };
  });

  // With the default mapping both kinds of list resolve to the widget name 'list', so the
  // difference is made here, from the entry's `widget`.
  const List = list.entry.widget === 'customList' ? CustomList : SimpleList;
  return <List schema={list.entry} rows={rows} addItem={() => store.addItem(list.path)} />;
}

function SimpleList({ rows, addItem }: ListProps) {
  // The add button under any row appends at the end of the list, not after that row.
  return rows.map(({ key, fields, deleteItem }) => (
    <View key={key}>
      {fields}
      <View style={styles.buttonPair}>
        <ListButton title="新增" onPress={addItem} style={styles.pairedButton} />
        <ListButton title="删除" onPress={deleteItem} style={styles.pairedButton} />
      </View>
    </View>
  ));
}

function CustomList({ schema, rows, addItem }: ListProps) {
  const { readOnly } = useStore2();
  const { addContentText = '新增', buttonStyle, buttonTextStyle, containerStyle } = schema.custom ?? {};
  // Adding stops when the row count reaches the maximum; a read-only form offers neither adding
  // nor deleting.
  const canAdd = !readOnly && rows.length !== listSettingsOf(schema).maximum;

  // The frame's margins and padding apply only to an editable list with rows, so an empty one
  // takes no extra room. `containerStyle` comes second and can override them.
  return (
    <View style={!readOnly && rows.length > 0 ? [styles.framed, containerStyle] : null}>
      {rows.map(({ key, fields, deleteItem }) => (
        <View key={key} style={styles.item}>
          {readOnly ? null : (
            <Pressable role="button" aria-label="删除" onPress={deleteItem} style={styles.deleteIcon}>
              <Glyph name="delete" size={18} color={color.icon.iconMain} />
            </Pressable>
          )}
          {fields}
        </View>
      ))}
      {canAdd ? (
        <ListButton
          title={addContentText}
          onPress={addItem}
          style={[styles.addButton, buttonStyle]}
          textStyle={buttonTextStyle}
        />
      ) : null}
    </View>
  );
}

interface ListButtonProps {
  title: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function ListButton({ title, onPress, style, textStyle }: ListButtonProps) {
  // The caller's style follows the shared one, so a schema's `buttonStyle` can change even the
  // height.
  return (
    <TouchableOpacityEm aria-label={title} onPress={onPress} style={[styles.button, style]}>
      <Text style={[styles.buttonText, textStyle]}>{title}</Text>
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  framed: { marginVertical: 6, paddingHorizontal: 6 },
  item: { ...common.borderBottom, paddingBottom: 10 },
  button: { height: 40, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 15, color: color.font.textInBg },
  buttonPair: { flexDirection: 'row', gap: 10, marginVertical: 10 },
  pairedButton: { flex: 1, borderRadius: 8, backgroundColor: '#5454ee' },
  addButton: { width: '100%', marginVertical: 10, borderRadius: 4, backgroundColor: color.theme },
  deleteIcon: { alignSelf: 'flex-end', paddingTop: 8, paddingHorizontal: 10 },
});
