import { useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { isNetworkUploadFailure } from '../upload/uploadOutcome';
import type { WatermarkInfo } from '../watermark/watermarkCache';
import { alertPhotoFailure } from './photoFailures';
import { photoPicker } from './photoPicker';
import { type SinglePhotoLook, SinglePhotoTile } from './SinglePhotoTile';
import { type SinglePhotoOptions, type SinglePhotoVariant, useSinglePhoto } from './useSinglePhoto';

type PhotoValue = string | null | undefined;

export interface UploadProps<Slot = string | number>
  extends SinglePhotoLook,
    Omit<SinglePhotoOptions<Slot>, 'onChange'> {
  /** After an upload and a delete, and with `value` itself at first display and whenever that changes. */
  onChange?: (id: PhotoValue, watermark?: WatermarkInfo) => void;
}

const VARIANT: SinglePhotoVariant = {
  picker: photoPicker,
  waitForFile: true,
  resend: { when: isNetworkUploadFailure, pauseMs: 500 },
  alertFailure: alertPhotoFailure,
};

/** A tile that holds one photo; its value is the photo's file id. */
export function Upload<Slot = string | number>({ enableUploadControl = true, ...props }: UploadProps<Slot>) {
  const photo = useSinglePhoto(props, VARIANT);

  const follow = useEvent((value: PhotoValue) => {
    photo.setShownId(value ?? '');
    props.onSourceUrlIdx?.(value ?? '', props.idx);
    props.onChange?.(value);
  });
  useEffect(() => follow(props.value), [follow, props.value]);

  return <SinglePhotoTile {...props} enableUploadControl={enableUploadControl} photo={photo} />;
}
