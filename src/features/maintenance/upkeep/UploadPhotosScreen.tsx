/*
 * Shows the proof photos of the open task as upload tiles and keeps what the user adds in the
 * `upKeep` model, without sending it. `proofPhotos` picks the pictures to start from, `proofTiles`
 * makes form fields of them, and on confirm `toProofPhotos` turns the form's values back into
 * lists. A finished task gets the same form with its tiles disabled and its button hidden.
 */
import { useRef } from 'react';
import { windowWidth } from '@/components/dimensions';
import { ScreenRoot } from '@/components/ScreenRoot';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { upKeep } from './model';
import { isFinished, type ProofValues, proofPhotos, proofTiles, toProofPhotos } from './rules';

/**
 * A third of the window less 24, so 96 on a window 360 wide.
 */
const TILE_SIDE = windowWidth / 3 - 24;

export default function UploadPhotosScreen({ navigation }: ScreenProps<'UploadPhotos'>) {
  const form = useRef<QuickFormHandle<ProofValues>>(null);
  const task = useModel(upKeep, (state) => state.record);
  const photos = useModel(upKeep, proofPhotos);
  const isView = isFinished(task);

  const tiles = proofTiles(photos).map(
    (tile): FormFieldItem<ProofValues> => ({
      ...tile,
      type: 'upload',
      labelInBox: true,
      uploadNeedMark: true,
      uploadSize: { width: TILE_SIDE, height: TILE_SIDE },
      disabled: isView,
      rules: { required: tile.label },
    }),
  );

  async function keepProof() {
    const values = await form.current?.getValues();
    const { carMaintainId } = task;
    // `record` is `{}` until a task has loaded, so there may be no id to keep the photos under.
    // Nothing is stored then, and the screen stays open.
    if (!values || carMaintainId === undefined) return;
    upKeep.update({ requestParams: { carMaintainId, attachInfo: toProofPhotos(task, values) } });
    smartGoBack(navigation);
  }

  return (
    <ScreenRoot pageType="modal" title={`${isView ? '查看' : '上传'}保养照片`}>
      <QuickForm
        ref={form}
        data={tiles}
        uploadContainerTitle=""
        buttons={[{ label: '上传', hide: isView, onPress: keepProof }]}
      />
    </ScreenRoot>
  );
}
