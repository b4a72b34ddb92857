/*
 * Draws one photo slot as a card, with a numbered title, example pictures and the boxes for taking
 * photos. Controls chooses between one MultiUpload, which reports the whole list through
 * onListChange, and separate Upload boxes, which report one place each through onPlaceChange. The
 * card keeps no photos itself: ids come from the parent and changes go back to it.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { MultiUpload } from '@/media/photo/MultiUpload';
import { Upload } from '@/media/photo/Upload';
import type { PhotoMap } from '../types';
import { type InventoryPhotoSlot, usableIds } from './slots';

const TILE = { width: 80, height: 80 };
const CAMERA_ONLY = { onlyCamera: true };
/** The room in a slot for which the server asks no photos. */
const OPEN_LIMIT = 8;

interface Props {
  position: number;
  slot: InventoryPhotoSlot;
  ids: PhotoMap[string];
  onListChange(ids: string[]): void;
  onPlaceChange(place: number, id: string): void;
}

/**
 * Without an example picture the upload box stands alone in its row.
 */
function Example({ fileId }: { fileId?: string }) {
  if (!fileId) return null;
  return (
    <View style={styles.example}>
      <Text style={styles.caption}>{'示\n例'}</Text>
      <Upload value={fileId} disabled uploadSize={TILE} />
    </View>
  );
}

function Controls({ slot: { count, examplePhotos }, ids, onListChange, onPlaceChange }: Props) {
  // A hub slot with count 6 and one example gets a single control with limit 6. Count 0 comes here
  // too, and its limit falls through to OPEN_LIMIT. An undefined count does not, so that slot gets
  // one plain box.
  if (count === 0 || (count !== undefined && count > 1 && examplePhotos.length <= 1)) {
    return (
      <View style={styles.row}>
        <Example fileId={examplePhotos[0]} />
        <MultiUpload
          onlyCamera
          value={usableIds(ids)}
          limit={count || OPEN_LIMIT}
          uploadSize={TILE}
          onChange={(list) => onListChange(list)}
        />
      </View>
    );
  }
  // Here the examples set the number of boxes: two give places 0 and 1, any other number gives
  // one. ids is read unfiltered, since dropping a blank first place would move the second photo
  // into the first box.
  return (examplePhotos.length === 2 ? [0, 1] : [0]).map((place) => (
    <View key={place} style={styles.row}>
      <Example fileId={examplePhotos[place]} />
      <Upload
        value={ids?.[place] ?? ''}
        newOptions={CAMERA_ONLY}
        uploadSize={TILE}
        onChange={(id) => onPlaceChange(place, id ?? '')}
      />
    </View>
  ));
}

export function SlotCard(props: Props) {
  const { photoSubmitKey, label, required, count, maxCount } = props.slot;
  // A maxCount words the amount as an upper limit, otherwise it is the exact number. The title
  // leaves it out when count is 0 or undefined.
  const amount = maxCount ? `（最多上传${maxCount}张）` : `（${count}张）`;
  return (
    <View testID={`slot-${photoSubmitKey}`} style={styles.card}>
      <Text style={styles.title}>
        {`${props.position}、${label}`}
        {required ? <Text style={styles.mark}>*</Text> : null}
        {count ? <Text style={styles.amount}>{amount}</Text> : null}
      </Text>
      {photoSubmitKey === 'wheelHubPhoto' ? (
        <Text style={styles.note}>(说明：仅备胎只剩钢圈/铁圈时拍照，备胎完好无损无需拍照)</Text>
      ) : null}
      <Controls {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 10, padding: 12 },
  title: { fontWeight: size.midWeight },
  mark: { color: color.label.tips },
  amount: { fontSize: size.minor, fontWeight: 'normal', color: color.font.textTips },
  note: { fontSize: size.tips, color: color.label.tips },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  example: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  caption: { fontSize: size.minor, color: color.font.textTips },
});
