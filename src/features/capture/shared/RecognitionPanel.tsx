/*
 * Draws the two stages that follow a photo, choosing between them by whether `reading` is set.
 * Before it, the user can upload or retake; after it, confirm or retake. The panel holds no state:
 * its buttons call the functions of the recognition hook, whose next values bring it back here
 * with the other stage.
 */
import { StyleSheet, View } from 'react-native';
import { QelButton, type QelButtonProps } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, flexStyles, size } from '@/components/theme';
import type { PlateRecognition } from './usePlateRecognition';

export const RECOGNITION_FREEZE_MS = 1000;

interface Props {
  recognition: PlateRecognition;
  /** Of the upload button, where it is not the theme's. */
  uploadColor?: string;
}

/** What goes under a photo that has been taken: first the way to upload it, then what the server read. */
export function RecognitionPanel({ recognition, uploadColor = color.theme }: Props) {
  const { reading, hasUploadFailed, busy, uploadLabel, remake, recognise, confirm } = recognition;
  // Shared by the buttons of both stages. The flex style splits the row evenly between two and
  // lets a lone one fill it.
  const button: QelButtonProps = { freezeTime: RECOGNITION_FREEZE_MS, style: flexStyles.flex1 };

  // An upload that failed leaves `reading` unset, so the same button serves for the retry. While
  // busy the retake button is gone, so the photo cannot be dropped in the middle of its upload.
  if (!reading) {
    return (
      <View style={hasUploadFailed && styles.panel}>
        {hasUploadFailed ? (
          <Text role="alert" style={styles.note}>
            照片上传失败，请重新上传或重拍
          </Text>
        ) : null}
        <View style={styles.buttons}>
          {busy ? null : (
            <QelButton {...button} type="cancel" onPress={remake}>
              重拍
            </QelButton>
          )}
          <QelButton {...button} color={uploadColor} loading={busy} onPress={recognise}>
            {uploadLabel}
          </QelButton>
        </View>
      </View>
    );
  }

  // A reading may lack a number. The heading then says so, the confirm button is left out and
  // retake becomes the primary action, as there is nothing to confirm.
  return (
    <View style={styles.panel}>
      <Text style={styles.number}>{reading.number || '识别失败'}</Text>
      <Text style={styles.note}>{reading.note}</Text>
      <View style={styles.buttons}>
        <QelButton {...button} type={reading.number ? 'cancel' : 'primary'} disabled={busy} onPress={remake}>
          重拍
        </QelButton>
        {reading.number ? (
          <QelButton {...button} loading={busy} onPress={confirm}>
            确定
          </QelButton>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8, paddingTop: 20, backgroundColor: color.background.blockBg },
  number: { textAlign: 'center', fontSize: size.H2, fontWeight: 'bold' },
  note: { paddingHorizontal: 16, textAlign: 'center', fontSize: size.minor, color: color.font.textEmphasisTips },
  buttons: { flexDirection: 'row', gap: 16, padding: 16, paddingBottom: 24 },
});
