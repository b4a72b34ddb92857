/*
 * Shows a camera with a frame to line up on a number plate, a day and night switch, a sample plate
 * and the buttons to cancel or capture. It keeps no state of its own: the camera ref, the torch
 * setting and the capture all come from the recognition object, and the ref is attached to the
 * camera mounted here. When the camera reports an error, a status card takes the place of the
 * frame.
 */
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { windowHeight, windowWidth } from '@/components/dimensions';
import { Pressable } from '@/components/kit/Pressable';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { RECOGNITION_FREEZE_MS } from '@/features/capture/shared/RecognitionPanel';
import type { PlateRecognition } from '@/features/capture/shared/usePlateRecognition';
import { canvas, lettering, outline, rect, solid } from '@/icons/draw';
import { CameraStatusCard } from '@/media/camera/CameraStatusCard';
import { ScanCamera } from '@/media/camera/ScanCamera';

export const CAPTURE_BLUE = '#378af7';

/**
 * Shade and frame both derive from this height. In a window 800 high the camera gets 320, the
 * shade covers 80 at the top and bottom, and the frame fills the 160 between.
 */
const CAMERA_HEIGHT = windowHeight * 0.4;

/**
 * Built once, when the module loads. The outline is inset by 6 on each side, so its 318 by 98 fits
 * the 330 by 110 plate.
 */
const samplePlate = canvas(
  330,
  110,
  solid('#F7C51E', rect(0, 0, 330, 110, 10)),
  outline('#1A1A1A', rect(6, 6, 318, 98, 7), 3),
  solid('#1A1A1A', lettering('沪A·1234挂', 165, 73, 50)),
);

export function AimingView({ recognition, onCancel }: { recognition: PlateRecognition; onCancel: () => void }) {
  const { cameraRef, flashOn, toggleFlash, takePicture } = recognition;
  // Both buttons spread these props, so they share one freeze time and one size and differ only in
  // type or colour.
  const button = { freezeTime: RECOGNITION_FREEZE_MS, style: styles.button };

  return (
    <>
      <View style={styles.block}>
        <ScanCamera ref={cameraRef} flashMode={flashOn ? 'torch' : 'off'} style={styles.camera}>
          {(camera) => (
            <>
              <View style={styles.shade} />
              {camera.error ? <CameraStatusCard {...camera} /> : <View style={styles.frame} />}
            </>
          )}
        </ScanCamera>
      </View>
      <Pressable role="button" style={styles.mode} onPress={toggleFlash}>
        <Text style={styles.modeText}>{flashOn ? '当前模式：夜晚' : '当前模式：白天'}</Text>
      </Pressable>
      <View style={styles.guide}>
        <Text>车牌拍照示例图</Text>
        <SvgXml xml={samplePlate} width={windowWidth - 60} height={110} />
        <Text style={styles.note}>注意：拍照时请务必将白框正面对准车牌，避免斜拍、俯拍产生角度而不利于识别准确率</Text>
      </View>
      <View style={styles.buttons}>
        <QelButton {...button} type="cancel" onPress={onCancel}>
          取消
        </QelButton>
        <QelButton {...button} color={CAPTURE_BLUE} onPress={takePicture}>
          拍 照
        </QelButton>
      </View>
    </>
  );
}

/**
 * The shade is an empty view with thick half-transparent borders, which dims the edges and leaves
 * the middle clear. Its side borders of 20 match the 40 taken off the frame's width, so change
 * them together.
 */
const styles = StyleSheet.create({
  block: { height: CAMERA_HEIGHT },
  camera: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shade: {
    position: 'absolute',
    inset: 0,
    borderColor: 'rgba(0, 0, 0, .5)',
    borderWidth: 20,
    borderTopWidth: CAMERA_HEIGHT / 4,
    borderBottomWidth: CAMERA_HEIGHT / 4,
  },
  frame: { width: windowWidth - 40, height: CAMERA_HEIGHT / 2, borderRadius: 6, borderWidth: 1, borderColor: '#ccc' },
  mode: { alignSelf: 'flex-end', margin: 12, padding: 10, borderRadius: 4, backgroundColor: '#dedede' },
  modeText: { fontSize: size.minor },
  guide: { flex: 1, alignItems: 'center', gap: 10, paddingHorizontal: 30 },
  note: { fontSize: size.minor, color: color.font.textEmphasisTips },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: 20 },
  button: { width: 120, height: 38 },
});
