/*
 * Runs the path from a plate photo to a confirmed entry and holds its state for the screen.
 * `takePicture` sets `photo`, `recognise` uploads it and stores the server's answer as `reading`,
 * and `confirm` adds the position and delivers the result. `remake` clears the photo and the
 * reading to start over. Each step relies on what the one before it stored. Work that ends after
 * the screen has lost focus neither alerts nor delivers.
 */
import { useRef, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { RecognitionEntry } from '@/core/recognition';
import type { ScanCameraHandle } from '@/media/camera/ScanCamera';
import { getUploadFilename, normalizeLocalFileUri } from '@/media/fileNames';
import { useLocalCopies } from '@/media/upload/localCopies';
import { uploadAttempt } from '@/media/upload/uploadAttempt';
import { toast } from '@/platform/toast';

interface Options {
  /** Names the upload when the photo has no file name of its own. */
  filePrefix: string;
  /** Alerted after the first failed reading. Its one button calls `onGiveUp`. */
  advice: string;
  onGiveUp: () => void;
  /**
   * Called once a position has been found and the screen still has focus; otherwise the reading
   * stays and can be confirmed again.
   */
  onConfirm: (entry: RecognitionEntry) => void;
}

/**
 * Set for a failed recognition as well: `carImgId` is there because the upload succeeded, while
 * `number` may be missing.
 */
interface Reading {
  carImgId: string;
  number?: string;
  color?: string;
  /** Shown under the number. */
  note?: string;
}

export type PlateRecognition = ReturnType<typeof usePlateRecognition>;

/** Photograph a plate, upload the photo, have the server read it, confirm. Give `cameraRef` to the `ScanCamera`. */
export function usePlateRecognition({ filePrefix, advice, onGiveUp, onConfirm }: Options) {
  const navigation = useAppNavigation();
  const { getCurrentLocationPromise } = useMap('addressIfAny');
  const cameraRef = useRef<ScanCameraHandle>(null);
  // Outlives `remake`, so the advice is shown for the first failure and not after further photos.
  const hasFailed = useRef(false);
  const [flashOn, setFlashOn] = useState(false);
  const [photo, setPhoto] = useState('');
  const [isUploaded, setUploaded] = useState(false);
  const [hasUploadFailed, setUploadFailed] = useState(false);
  const [reading, setReading] = useState<Reading>();
  useLocalCopies([photo]);
  const giveUp = useEvent(onGiveUp);
  const deliver = useEvent(onConfirm);

  const [takePicture] = useSingleFlight(async () => {
    const picture = await cameraRef.current?.takePictureAsync({ quality: 1 });
    // With no camera mounted or no picture returned, the photo stays as it was.
    if (picture) setPhoto(picture.uri);
  });

  const [recognise, recognising] = useSingleFlight(async () => {
    const file = { uri: normalizeLocalFileUri(photo), type: 'image/jpeg', name: getUploadFilename(photo, filePrefix) };
    setUploadFailed(false);
    const upload = await uploadAttempt({ file });
    // The photo is kept, so pressing upload again sends the same one.
    if (upload.kind !== 'uploaded') return setUploadFailed(true);

    // Affects the label alone: it moves from uploading to recognising while the server reads the
    // image.
    setUploaded(true);
    const answer = await basicData.getCarTrailerIdByImgId({ imgId: upload.id });
    setUploaded(false);
    const note = isSuccess(answer) ? '请确认识别出的车挂号是否正确' : answer?.message;
    // The upload's id and the note come after the spread, so fields of the same name in the
    // server's data cannot replace them.
    setReading({ ...dataOf(answer), carImgId: upload.id, note });

    if (isSuccess(answer) || hasFailed.current || !navigation.isFocused()) return;
    hasFailed.current = true;
    showAlert(advice, giveUp);
  });

  const [confirm, confirming] = useSingleFlight(async () => {
    // The look-up has told the user itself why it failed.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    if (!fix || !reading || !navigation.isFocused()) return;
    const { carImgId, number, color } = reading;
    deliver({ carImgId, carChangeAfter: number, takeImgAddress: fix.address || undefined, carOcrColor: color });
  });

  const progress = isUploaded ? '识别中' : '上传中';

  return {
    cameraRef,
    flashOn,
    photo,
    reading,
    hasUploadFailed,
    busy: recognising || confirming,
    uploadLabel: recognising ? progress : '上传',
    takePicture,
    recognise,
    confirm,

    toggleFlash() {
      // Reads `flashOn` before it is flipped, so the message names the change being made: with the
      // flash on, it announces switching off.
      toast.warning(flashOn ? '关闭闪光灯' : '开启闪光灯');
      setFlashOn(!flashOn);
    },

    remake() {
      setPhoto('');
      setUploadFailed(false);
      setReading(undefined);
    },
  };
}
