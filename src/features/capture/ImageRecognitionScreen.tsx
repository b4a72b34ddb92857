/*
 * Takes a photo of a number plate, has it recognised and leaves the result in the global model.
 * The view follows `recognition.photo`: without one the viewfinder is shown, with one the picture
 * and the recognition panel. Both a confirmed result and giving up go through `finish`, which
 * stores an entry and goes back; cancelling goes back and stores nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { flexStyles } from '@/components/theme';
import { globalModel } from '@/core/models/global';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import type { RecognitionEntry } from '@/core/recognition';
import { torchOff, torchOn } from '@/icons/scanner';
import { CameraStatusCard } from '@/media/camera/CameraStatusCard';
import { ScanCamera } from '@/media/camera/ScanCamera';
import { Picture } from '@/platform/Picture';
import { RECOGNITION_FREEZE_MS, RecognitionPanel } from './shared/RecognitionPanel';
import { type PlateRecognition, usePlateRecognition } from './shared/usePlateRecognition';

export default function ImageRecognitionScreen({ navigation, route }: ScreenProps<'ImageRecognition'>) {
  const focused = useScreenFocused();
  const leave = () => smartGoBack(navigation);

  function finish(entry: RecognitionEntry) {
    // With a key the entry is put beside those held: key 'b' on { a: x } gives { a: x, b: entry },
    // and an entry under the same key is replaced. Without a key the entry itself becomes the
    // whole result, so a reader must know which form to expect.
    const saveKey = route.params?.saveKey;
    const held = globalModel.getState().recognitionResult;
    globalModel.update({ recognitionResult: saveKey ? { ...held, [saveKey]: entry } : entry });
    // Goes back last, so the result is in place before the screen is left.
    leave();
  }

  // Called before the focus check below, so the hook keeps its state, such as a photo taken, while
  // another route is in view.
  const recognition = usePlateRecognition({
    filePrefix: 'image_recognition',
    advice: '识别失败多次，建议返回手动输入',
    // Giving up still stores an entry, holding just this flag, which tells it apart from a cancel.
    onGiveUp: () => finish({ isManyFailures: true }),
    onConfirm: finish,
  });

  // The layer lies above every route, so it must go while another one is in view.
  if (!focused) return null;

  return (
    <WindowLayer animationType="slide">
      <ScreenRoot title="图片识别" containerStyle={styles.page}>
        {recognition.photo ? (
          <>
            <Picture source={{ uri: recognition.photo }} label="车牌照片" style={flexStyles.flex1} />
            <RecognitionPanel recognition={recognition} />
          </>
        ) : (
          <Viewfinder recognition={recognition} onCancel={leave} />
        )}
      </ScreenRoot>
    </WindowLayer>
  );
}

/**
 * Live camera with cancel, flash and shutter buttons. The camera's state arrives through the
 * render function; on an error the status card appears above the buttons, which stay, so the user
 * can still leave.
 */
function Viewfinder({ recognition, onCancel }: { recognition: PlateRecognition; onCancel: () => void }) {
  const { cameraRef, flashOn, toggleFlash, takePicture } = recognition;
  return (
    <ScanCamera ref={cameraRef} flashMode={flashOn ? 'on' : 'off'} style={styles.camera}>
      {(camera) => (
        <>
          {camera.error ? <CameraStatusCard {...camera} /> : null}
          <View style={styles.controls}>
            <QelButton type="cancel" freezeTime={RECOGNITION_FREEZE_MS} style={styles.button} onPress={onCancel}>
              取消
            </QelButton>
            <Pressable
              role="switch"
              aria-label="闪光灯"
              aria-checked={flashOn}
              style={styles.flash}
              onPress={toggleFlash}
            >
              <Icons xml={flashOn ? torchOn : torchOff} size={26} />
            </Pressable>
            <QelButton freezeTime={RECOGNITION_FREEZE_MS} style={styles.button} onPress={takePicture}>
              拍 照
            </QelButton>
          </View>
        </>
      )}
    </ScanCamera>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#000' },
  camera: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 24, paddingBottom: 60 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  button: { width: 110 },
  flash: { padding: 11, borderRadius: 24, backgroundColor: 'rgba(0,0,0,0.6)' },
});
