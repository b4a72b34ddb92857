import { useRef, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { isLost, isPending, requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { isSuccess } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useUploadScope } from '@/core/send/UploadBoundary';
import { useModel } from '@/core/store/hooks';
import { readingOf, type UploadResult, unread } from '../check/heldPhotos';
import { checkCarTrailerInventory as model } from '../check/model';
import { isTrailerTask } from '../rules';
import { formatInventoryImgRange, type PhotoKey, photosOf, slotsFor, validateInventoryData } from './slots';

/** The reading of the stored plate photo, if an earlier visit has left one. */
function firstReading(platePhoto: string | undefined): UploadResult {
  const { uploadResult, queryInfo } = model.getState();
  return platePhoto && uploadResult.imgId === platePhoto
    ? uploadResult
    : { imgId: queryInfo.carIdPhoto ?? '', data: null };
}

/** A working copy of the task's photos, which reaches the model only when it is complete. */
export function usePhotoSet(carTrailerId: string | undefined) {
  const navigation = useAppNavigation();
  const uploads = useUploadScope();
  const task = useModel(model, (state) => state.queryInfo);
  const examples = useModel(basicData, ({ examplePic, exampleUploadCount, exampleCarTrailerId }) => ({
    examplePic,
    exampleUploadCount,
    exampleCarTrailerId,
  }));
  const slots = slotsFor(task, carTrailerId, examples);
  const [photos, setPhotos] = useState(() => photosOf(slots, model.getState().inventoryImgRange));
  // The plate's box also reports the stored photo, which must not be read again.
  const lastRead = useRef(photos.carPlatePhoto?.[0]);
  const [uploadResult, setUploadResult] = useState(() => firstReading(lastRead.current));

  const groupName = isTrailerTask(task) ? 'trailerInventory' : 'carInventory';
  const asked = useLookUp(basicData.selectAnnexByGroupName, { groupName, carTrailerId }, { fillsForm: true });
  // The examples decide which controls a slot has, so a photo begun before they arrive would be lost.
  const loading = isPending(asked);
  // What an earlier visit learnt of this vehicle still holds.
  const lookUps = carTrailerId && examples.exampleCarTrailerId === carTrailerId ? [] : [asked];

  async function recognizeCarTrailerId(imgId: string) {
    if (!imgId || imgId === lastRead.current) return;
    lastRead.current = imgId;
    setUploadResult(unread(imgId));
    const answer = await model.readPlate({ imgId });
    if (imgId !== lastRead.current) return;
    if (!isSuccess(answer) && navigation.isFocused()) showAlert(answer?.message);
    setUploadResult(readingOf(imgId, answer));
  }

  function setSlot(key: PhotoKey, ids: string[]) {
    setPhotos((held) => ({ ...held, [key]: ids }));
  }

  function setPlace(key: PhotoKey, place: number, id: string) {
    setPhotos((held) => {
      const ids = [...(held[key] ?? [])];
      ids[place] = id;
      return { ...held, [key]: ids };
    });
    if (key === 'carPlatePhoto') void recognizeCarTrailerId(id);
  }

  function submit() {
    if (uploads.refuses()) return;
    if (!requireAnswers(...lookUps)) return;
    const inventoryImgRange = formatInventoryImgRange(photos);
    const messages = validateInventoryData(slots, inventoryImgRange);
    if (messages.length > 0) return showAlert(messages.join('\n'));
    const photoList = slots.flatMap(({ photoSubmitKey }) => inventoryImgRange[photoSubmitKey] ?? []);
    model.update({ uploadResult, photoList, inventoryImgRange });
    smartGoBack(navigation);
  }

  return { task, slots: lookUps.some(isLost) ? [] : slots, lookUps, loading, photos, setSlot, setPlace, submit };
}
