/*
 * Lists the photo slots of the task in the store, one SlotCard each, above a button that submits
 * them. The state and its rules sit in usePhotoSet: a card reports either a whole new list through
 * setSlot or a single place through setPlace, and submit checks the set before it writes to the
 * model and goes back.
 */
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { fontSize, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { SlotCard } from './SlotCard';
import { usePhotoSet } from './usePhotoSet';

export default function InventoryPhotosScreen({ route }: ScreenProps<'InventoryPhotos'>) {
  // If a look-up is lost, slots comes back empty, so no card can be filled in until LoadAgain has
  // fetched the examples.
  const { task, slots, lookUps, loading, photos, setSlot, setPlace, submit } = usePhotoSet(route.params?.carTrailerId);

  return (
    <ScreenRoot title={task.inventoryType?.name === 'HANGING' ? '车挂盘点' : '车头盘点'} loading={loading}>
      <LoadAgain lookUps={lookUps} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.heading}>盘点照片</Text>
        {slots.map((slot, index) => (
          <SlotCard
            key={slot.photoSubmitKey}
            position={index + 1}
            slot={slot}
            ids={photos[slot.photoSubmitKey]}
            onListChange={(ids) => setSlot(slot.photoSubmitKey, ids)}
            onPlaceChange={(place, id) => setPlace(slot.photoSubmitKey, place, id)}
          />
        ))}
      </ScrollView>
      <QelButton style={styles.submit} onPress={submit}>
        上传
      </QelButton>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10, padding: 12 },
  heading: { fontSize: fontSize.big, fontWeight: size.midWeight },
  submit: { margin: 12, borderRadius: 4 },
});
