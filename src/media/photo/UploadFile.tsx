/*
 * Joins the single-photo hook to the tile view, with its own settings for picking, resending and
 * alerts. An effect carries `value` down into the hook's shown id, while uploads and deletes are
 * reported from inside the hook.
 */
import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { alert } from '@/platform/alert';
import { alertPhotoFailure } from './photoFailures';
import { olderPhotoPicker } from './photoPicker';
import { type SinglePhotoLook, SinglePhotoTile } from './SinglePhotoTile';
import { type SinglePhotoOptions, type SinglePhotoVariant, useSinglePhoto } from './useSinglePhoto';

type Props<Slot> = SinglePhotoOptions<Slot> & Omit<SinglePhotoLook, 'enableUploadControl' | 'boxSize' | 'eyeIconStyle'>;

const VARIANT: SinglePhotoVariant = {
  picker: olderPhotoPicker,
  waitForFile: false,
  resend: { when: ({ kind }) => kind === 'refused' || kind === 'unanswered', pauseMs: 300 },
  // A refusal that carries a message is shown word for word; one without a message falls through
  // to the shared alert.
  alertFailure(failure) {
    if (failure.kind === 'crashed') showAlert('上传图片出错，请稍后重试');
    else if (failure.kind === 'refused' && failure.message)
      alert({ title: failure.message, buttons: [{ text: '确定' }] });
    else alertPhotoFailure(failure);
  },
};

/** The older single photo tile: it cannot be stopped, and does not echo its value. */
export function UploadFile<Slot = string | number>(props: Props<Slot>) {
  const photo = useSinglePhoto(props, VARIANT);

  const follow = useEvent((value?: string | null) => {
    // Undefined leaves the shown photo alone, so a caller that passes no value keeps what was
    // uploaded; null does empty the tile.
    if (value === undefined) return;
    photo.setShownId(value ?? '');
    props.onSourceUrlIdx?.(value ?? '', props.idx);
  });
  useEffect(() => follow(props.value), [follow, props.value]);

  return <SinglePhotoTile {...props} photo={photo} />;
}
