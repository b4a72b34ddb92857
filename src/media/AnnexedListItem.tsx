import { StyleSheet, View } from 'react-native';
import { ListItem, type ListItemProps } from '@/components/list/ListItem';
import { Upload } from './photo/Upload';

const TILE_SIZE = { width: 64, height: 64 };

interface Annexes {
  annexList?: readonly string[] | null;
}

/** A row of read-only photos. */
export function AnnexRow({ annexList }: Annexes) {
  if (!annexList?.length) return null;
  return (
    <View style={styles.row}>
      {annexList.map((fileId, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one photo may be listed twice
        <Upload key={`${index}:${fileId}`} value={fileId} disabled uploadSize={TILE_SIZE} />
      ))}
    </View>
  );
}

/** The record card with a row of photos, which the component library cannot draw by itself. */
export function AnnexedListItem({ annexList, ...card }: Omit<ListItemProps, 'annexes'> & Annexes) {
  return <ListItem {...card} annexes={<AnnexRow annexList={annexList} />} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
