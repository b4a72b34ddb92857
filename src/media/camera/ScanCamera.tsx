import {
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { CameraPreview } from '@/platform/camera/CameraPreview';
import type { CameraHandle, Code, Photo } from '@/platform/camera/types';
import { toast } from '@/platform/toast';
import { createCameraSession, isShown } from './cameraSession';
import { formatsToRead, reportedType } from './codeTypes';

export const CameraType = { front: 'front', back: 'back' } as const;
export const CameraFlashMode = { on: 'on', off: 'off', auto: 'auto', torch: 'torch' } as const;

export interface CameraStatus {
  camera: CameraHandle | null;
  status: 'PENDING_AUTHORIZATION' | 'READY' | 'ERROR';
  recordAudioPermissionStatus: 'AUTHORIZED';
  error: Error | null;
  retryCamera: (delay?: number) => void;
}

export interface ScanCameraHandle {
  /** Null while no camera shows, and after a failure, which it tells of. A quality below 0.7 puts speed first. */
  takePictureAsync(options?: { quality?: number }): Promise<Photo | null>;
  pausePreview(): void;
  resumePreview(): void;
}

export interface ScanCameraProps {
  ref?: Ref<ScanCameraHandle>;
  type?: keyof typeof CameraType;
  /** "on" and "torch" light the torch. */
  flashMode?: keyof typeof CameraFlashMode;
  /** QR codes only, unless it names a known type. */
  barCodeTypes?: readonly string[];
  /** Called again and again while a code is in view: the caller decides when to stop listening. */
  onBarCodeRead?: (code: Code) => void;
  onCameraReady?: () => void;
  captureAudio?: boolean;
  zoom?: number;
  /** Its alignment and padding lay out the children, which lie above the preview. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode | ((status: CameraStatus) => ReactNode);
}

/** The app's one live camera view, for photos and for reading codes. */
export function ScanCamera({
  ref,
  type,
  flashMode = 'off',
  barCodeTypes,
  onBarCodeRead,
  onCameraReady,
  captureAudio = false,
  style,
  children,
  ...preview
}: ScanCameraProps) {
  const lens = type === 'front' ? 'front' : 'back';
  const session = useMemo(() => createCameraSession(lens), [lens]);
  const state = useSyncExternalStore(session.state.subscribe, session.state.get);
  const [camera, setCamera] = useState<CameraHandle | null>(null);
  const inFront = use(InFrontContext);
  // Android lends the camera to one view at a time, and the page over this one may need it.
  useEffect(() => (inFront ? session.start() : undefined), [session, inFront]);

  useImperativeHandle(
    ref,
    () => ({
      async takePictureAsync({ quality } = {}) {
        try {
          return (await camera?.capture(quality && quality < 0.7 ? 'speed' : 'balanced')) ?? null;
        } catch (error) {
          console.warn('No photo was taken:', error);
          toast.error('拍照失败，请检查手机存储空间后重试');
          return null;
        }
      },
      pausePreview() {},
      resumePreview() {},
    }),
    [camera],
  );

  const progress = state.ready ? 'READY' : 'PENDING_AUTHORIZATION';
  const status: CameraStatus = {
    camera,
    status: state.error ? 'ERROR' : progress,
    recordAudioPermissionStatus: 'AUTHORIZED',
    error: state.error,
    retryCamera: session.restart,
  };

  const content = typeof children === 'function' ? children(status) : children;

  return (
    <View style={style}>
      {isShown(state) ? (
        <View style={styles.preview}>
          <CameraPreview
            key={state.generation}
            ref={setCamera}
            lens={lens}
            torch={flashMode === 'on' || flashMode === 'torch'}
            audio={captureAudio}
            formats={formatsToRead(barCodeTypes)}
            onCode={onBarCodeRead && (({ data, type }) => data && onBarCodeRead({ data, type: reportedType(type) }))}
            onReady={() => {
              session.initialised();
              onCameraReady?.();
            }}
            onError={session.fail}
            {...preview}
          />
        </View>
      ) : null}
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
});
