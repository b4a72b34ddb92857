/*
 * Shows a repair item in a drawer where photos from before and after the repair are taken, and
 * reports every finished change through `onSubmit`. The parent opens it by the handle's `show`.
 * Each opened item is a card with its own form and `UploadScope`, and a card that is still
 * uploading stays mounted but hidden after closing. Cards no longer uploading are dropped at the
 * next opening or closing.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { UploadBoundary } from '@/core/send/UploadBoundary';
import { UploadScope } from '@/core/send/UploadScope';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormEntry, XFormSchema } from '@/forms/schema/types';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds, isSameIdList } from '@/media/finishedFileIds';
import { type ItemPhotos, photosOf } from '../rules';
import type { QuotedRepairItem } from '../types';

/**
 * Both fields differ only in their label, which also makes up the message for a missing photo.
 */
const photoField = (label: string): XFormEntry => ({
  type: 'array',
  label,
  direction: 'vertical',
  widgetName: 'multiUpload',
  props: { limit: 20, uploadNeedMark: true, onlyCamera: true },
  rules: { required: `请拍摄${label}` },
});

const SCHEMA: XFormSchema = {
  type: 'object',
  properties: { beforePhoto: photoField('维修前照片'), afterPhoto: photoField('维修后照片') },
};

export interface BatchRepairItemDrawerHandle {
  show(opening: { data: QuotedRepairItem }): void;
}

interface Props {
  ref: Ref<BatchRepairItemDrawerHandle>;
  /** Called whenever the item is to be saved. */
  onSubmit: (item: QuotedRepairItem, photos: ItemPhotos) => void;
}

/**
 * Ties an item to the scope that counts its uploads, so one item's progress is not mixed up with
 * another's.
 */
interface OpenedCard {
  item: QuotedRepairItem;
  uploads: UploadScope;
}

/** An item without an id is never saved. */
const isUploading = ({ item, uploads }: OpenedCard) => Boolean(item.quotedId) && uploads.isBusy;

/** A closed card goes on with its uploads: their photos still reach the item, and until then the screen is not left. */
export function BatchRepairItemDrawer({ ref, onSubmit }: Props) {
  const [cards, setCards] = useState<OpenedCard[]>([]);
  // Refers to an entry of `cards` by identity; rendering compares with `===`, so it must be the
  // same object and not a copy.
  const [shown, setShown] = useState<OpenedCard>();
  const item = shown?.item;

  // With A uploading and B idle, showing C leaves A and C. Showing A again brings back its
  // existing card, with its running uploads and its earlier item data, instead of creating a
  // second card under the same key.
  function show(data: QuotedRepairItem) {
    const busy = cards.filter(isUploading);
    const held = busy.find((card) => card.item.quotedId === data.quotedId);
    const card = held ?? { item: data, uploads: new UploadScope() };
    setCards(held ? busy : [...busy, card]);
    setShown(card);
  }
  // Without a dependency list the handle is renewed on each render, so `show` works with the
  // current `cards`.
  useImperativeHandle(ref, () => ({ show: ({ data }) => show(data) }));

  // The card being closed is kept as well if its uploads are still running.
  function close() {
    setCards(cards.filter(isUploading));
    setShown(undefined);
  }

  // Cards that are not shown are hidden by style rather than unmounted, so their forms still take
  // in photos that finish later and save them.
  return (
    <NewDrawer
      isOpen={item !== undefined}
      drawerHeight={windowHeight * 0.68}
      drawerTitle={item?.detail}
      closeDrawer={close}
      keepsContent
    >
      {cards.map((card) => (
        <View key={String(card.item.quotedId)} style={card === shown ? styles.card : styles.hidden}>
          <UploadBoundary scope={card.uploads}>
            <ItemCard item={card.item} onSave={(photos) => onSubmit(card.item, photos)} onClose={close} />
          </UploadBoundary>
        </View>
      ))}
    </NewDrawer>
  );
}

interface CardProps {
  item: QuotedRepairItem;
  onSave: (photos: ItemPhotos) => void;
  onClose: () => void;
}

function ItemCard({ item, onSave, onClose }: CardProps) {
  const form = useXForm<ItemPhotos>(() => photosOf(item));
  // Holds the photo ids last reported for saving. It is a ref because changing it needs no render
  // and the next change must see it at once.
  const saved = useRef(photosOf(item));

  // An upload that has only begun, or has failed, changes the field but not its photos.
  const saveChange = (field: keyof ItemPhotos) => (value: string[] | undefined) => {
    // Entries that are not finished files are left out, so a started upload yields the same ids as
    // before and stops at the comparison below.
    const ids = finishedFileIds(value);
    if (isSameIdList(ids, saved.current[field] ?? [])) return;
    // The other field is carried along: after before-photo '1' is saved, adding after-photo '2'
    // reports both. The ref is updated first, so the same change is not reported twice.
    saved.current = { ...saved.current, [field]: ids };
    onSave(saved.current);
  };

  function confirm() {
    // While the form refuses because of its uploads, the card stays open and nothing is sent.
    if (form.refusesForUploads()) return;
    const { beforePhoto, afterPhoto } = saved.current;
    // Photos were already reported as they finished; with both kinds present they are reported
    // once more, even if unchanged.
    if (beforePhoto?.length && afterPhoto?.length) onSave(saved.current);
    // The submission is not awaited, so the drawer closes without regard to its outcome.
    void form.submit();
    onClose();
  }

  return (
    <>
      <View style={styles.prices}>
        <Text style={styles.quote}>
          {`数量：${item.number ?? ''}  单价：${item.unitPrice ?? ''}  工时费：${item.hourCost ?? ''}`}
        </Text>
        <Text style={styles.cost}>{`合计：${item.cost ?? ''}`}</Text>
      </View>
      <ScrollView>
        <TulvForm
          form={form}
          schema={SCHEMA}
          watch={{ beforePhoto: saveChange('beforePhoto'), afterPhoto: saveChange('afterPhoto') }}
        />
      </ScrollView>
      <QelButton freezeTime={1} style={styles.confirm} onPress={confirm}>
        确认
      </QelButton>
    </>
  );
}

/**
 * `hidden` takes a card out of the layout while its component stays mounted.
 */
const styles = StyleSheet.create({
  card: { flex: 1 },
  hidden: { display: 'none' },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  quote: { flex: 1, fontSize: size.tips, color: color.font.textTips },
  cost: { fontSize: size.minor, fontWeight: size.midWeight, color: color.font.textMain },
  confirm: { margin: 20 },
});
