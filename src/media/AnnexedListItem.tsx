import { StyleSheet, View } from 'react-native';
import { ListItem, type ListItemProps } from '@/components/list/ListItem';
import { Upload } from './photo/Upload';

const TILE_SIZE = { width: 64, height: 64 };

/** The record card with a row of read-only photos, which the component library cannot draw by itself. */
export function AnnexedListItem({
  annexList,
  ...card
}: Omit<ListItemProps, 'annexes'> & { annexList?: readonly string[] | null }) {
  const annexes = annexList?.length ? (
    <View style={styles.row}>
      {annexList.map((fileId, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one photo may be listed twice
        <Upload key={`${index}:${fileId}`} value={fileId} disabled uploadSize={TILE_SIZE} />
      ))}
    </View>
  ) : null;
  return <ListItem {...card} annexes={annexes} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
