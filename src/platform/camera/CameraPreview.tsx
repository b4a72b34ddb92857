import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type CameraPreviewProps, JPEG_QUALITY } from './types';

// Left alone, the camera takes its sensor's largest picture. It picks the nearest size below this one that it has.
const PICTURE_SIZE = '1920x1080';

export function CameraPreview({
  ref,
  lens,
  torch,
  audio,
  zoom,
  formats,
  onCode,
  onReady,
  onError,
}: CameraPreviewProps) {
  const view = useRef<CameraView>(null);

  useImperativeHandle(
    ref,
    () => ({
      async capture(priority) {
        const photo = await view.current?.takePictureAsync({ quality: JPEG_QUALITY[priority] });
        if (!photo) return null;
        return { ...photo, uri: photo.uri.startsWith('file://') ? photo.uri : `file://${photo.uri}` };
      },
    }),
    [],
  );

  return (
    <CameraView
      ref={view}
      testID="camera-preview"
      style={StyleSheet.absoluteFill}
      facing={lens}
      enableTorch={torch}
      mute={!audio}
      zoom={zoom}
      pictureSize={PICTURE_SIZE}
      barcodeScannerSettings={{ barcodeTypes: formats }}
      // For a web address or a contact, `data` is the reader's digest of the code and `raw` its text.
      onBarcodeScanned={onCode && (({ raw, data, type }) => onCode({ data: raw ?? data, type }))}
      onCameraReady={onReady}
      onMountError={({ message }) => onError(new Error(message))}
    />
  );
}
