/*
 * Lets the driver take one photo and uploads it once he confirms. The viewfinder keeps the photo's
 * path, and its right-hand button first shoots, then confirms. Confirming runs the optional check,
 * the upload and the success callback in that order; the failure report and the final callback
 * follow only if the camera is still open. Visibility belongs to the parent, so its callbacks have
 * to close the camera.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Touchable } from '@/components/kit/Touchable';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isTransportFailure } from '@/core/http/envelope';
import { CameraType, ScanCamera, type ScanCameraHandle } from '@/media/camera/ScanCamera';
import { getUploadFilename, normalizeLocalFileUri } from '@/media/fileNames';
import { useLocalCopies, whileUsing } from '@/media/upload/localCopies';
import { uploadAttempt } from '@/media/upload/uploadAttempt';
import type { UploadOutcome } from '@/media/upload/uploadOutcome';
import { toast } from '@/platform/toast';
import { CLOCK_BLUE } from './colors';

export interface CameraModalProps {
  visible?: boolean;
  rightButtonText?: string;
  /** The photo is uploaded only when this gives true. */
  preConfirmCheck?: () => Promise<boolean>;
  /**
   * Only reports the press on cancel; the parent has to set visible to false, and an upload under
   * way is not stopped by it.
   */
  onCancel?: () => void;
  /**
   * Can come after the camera was closed, so the receiver must not assume that it is still
   * showing.
   */
  onUploadSuccess?: (file: { id: string }) => void;
  onUploadFailure?: () => void;
  /** After every upload that ends while the camera is open. */
  onFinally?: () => void;
}

/** The camera closes after a failure as it does after a success, so no failure may pass in silence. */
function reportFailure(outcome: UploadOutcome) {
  if (outcome.kind !== 'refused') toast.warning('照片上传失败，请重新打卡');
  else if (isTransportFailure(outcome.answer)) toast.warning(outcome.message);
}

interface ViewfinderProps extends Pick<CameraModalProps, 'onCancel'> {
  confirmText: string;
  uploading: boolean;
  onConfirm: (photoPath: string) => void;
}

/**
 * Holds the photo between the two presses of the right-hand button. It knows nothing of the upload
 * except whether to show the spinner.
 */
function Viewfinder({ confirmText, uploading, onConfirm, onCancel }: ViewfinderProps) {
  const camera = useRef<ScanCameraHandle>(null);
  // Empty until a photo is taken, which is what makes the button shoot. Nothing empties it again,
  // so another photo needs the camera closed and reopened.
  const [photoPath, setPhotoPath] = useState('');
  useLocalCopies([photoPath]);
  const { bottom } = useInsets();
  const [takePhoto] = useSingleFlight(async () => {
    // Without a camera handle the result is undefined, the path stays empty and the button still
    // shoots.
    const photo = await camera.current?.takePictureAsync();
    if (photo) setPhotoPath(photo.uri);
  });
  const rightText = photoPath ? confirmText : '拍 照';

  return (
    <ScanCamera ref={camera} type={CameraType.front} style={styles.camera}>
      <View style={[styles.buttons, { marginBottom: 60 + bottom }]}>
        <Touchable aria-label="取消" style={styles.button} onPress={() => onCancel?.()}>
          <Text style={styles.text}>取消</Text>
        </Touchable>
        <Touchable
          aria-label={rightText}
          style={[styles.button, styles.right]}
          onPress={() => (photoPath ? onConfirm(photoPath) : takePhoto())}
        >
          <Text style={[styles.text, styles.rightText]}>{rightText}</Text>
          {photoPath && uploading ? <ActivityIndicator size="small" color={color.font.textInBg} /> : null}
        </Touchable>
      </View>
    </ScanCamera>
  );
}

/**
 * Mounted only while the camera is visible, so each opening has its own photo, its own upload
 * state and its own isOpen.
 */
function OpenCamera({
  rightButtonText = '确定',
  preConfirmCheck,
  onCancel,
  onUploadSuccess,
  onUploadFailure,
  onFinally,
}: CameraModalProps) {
  // A ref, because checkAndSend reads it after its awaits, when values captured at the press would
  // be out of date.
  const isOpen = useMounted();
  const [upload, uploading] = useSingleFlight((path: string) =>
    uploadAttempt({
      file: { uri: normalizeLocalFileUri(path), type: 'image/jpeg', name: getUploadFilename(path, 'camera_modal') },
    }),
  );

  async function checkAndSend(photoPath: string) {
    // A refusal ends here without onFinally, so the check itself has to close the camera if it
    // should close. The clock-in flow does this by hiding it before it returns false.
    if (preConfirmCheck && !(await preConfirmCheck())) return;
    const outcome = await upload(photoPath);
    // Stands before the isOpen test on purpose of order: moved below it, a photo whose camera was
    // closed during the upload would never reach the clock-in.
    if (outcome.kind === 'uploaded') onUploadSuccess?.(outcome);
    // He has closed this camera meanwhile, and may have opened it again.
    if (!isOpen.current) return;
    // Reached only while the camera is open, so a failure after cancelling gives no toast and no
    // callback.
    if (outcome.kind !== 'uploaded') {
      reportFailure(outcome);
      onUploadFailure?.();
    }
    onFinally?.();
  }
  // The clock-in goes on when the camera is closed meanwhile.
  const [confirm] = useSingleFlight((photoPath: string) => whileUsing(photoPath, checkAndSend(photoPath)));

  return (
    <WindowLayer animationType="slide">
      <Viewfinder confirmText={rightButtonText} uploading={uploading} onConfirm={confirm} onCancel={onCancel} />
    </WindowLayer>
  );
}

/** Takes one photo with the front camera and uploads it. The back key does not close it. */
export function CameraModal({ visible = false, ...props }: CameraModalProps) {
  // Rendering null unmounts the open camera, which drops the photo and turns isOpen false for an
  // upload still running.
  return visible ? <OpenCamera {...props} /> : null;
}

const styles = StyleSheet.create({
  camera: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#000' },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    width: 120,
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 5,
    backgroundColor: color.background.blockBg,
  },
  right: { backgroundColor: CLOCK_BLUE },
  text: { fontSize: size.main, color: color.font.textMain },
  rightText: { color: color.font.textInBg },
});
