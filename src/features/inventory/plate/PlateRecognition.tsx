/*
 * Shows a button that opens a window layer for photographing a plate. Inside the layer, the
 * presence of `recognition.photo` decides the step: aiming while there is none, then the picture
 * with the recognition panel. Confirming and giving up both go through `finish`, which reports to
 * the caller and closes the layer; cancelling closes it without a report.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { windowHeight, windowWidth } from '@/components/dimensions';
import { useInsets } from '@/components/hooks/useInsets';
import { Pressable } from '@/components/kit/Pressable';
import { WindowLayer } from '@/components/kit/WindowLayer';
import type { RecognitionEntry } from '@/core/recognition';
import { RecognitionPanel } from '@/features/capture/shared/RecognitionPanel';
import { usePlateRecognition } from '@/features/capture/shared/usePlateRecognition';
import { RecognitionPicture } from '@/forms/widgets/plate/RecognitionPicture';
import { Picture } from '@/platform/Picture';
import { AimingView, CAPTURE_BLUE } from './AimingView';

/**
 * The result when recognition is abandoned: it has no plate, and `isManyFailures` tells the caller
 * to offer another way.
 */
const GIVEN_UP = { code: -9999, isManyFailures: true };

/**
 * Only a confirmed recognition carries `type`, so its presence tells the two outcomes apart.
 */
export type PlateRecognitionResult = (RecognitionEntry & { type: 'OCR_RECOGNITION' }) | typeof GIVEN_UP;

interface Props {
  placeholderStyle?: StyleProp<ViewStyle>;
  onRecognitionResult?: (result: PlateRecognitionResult) => void;
}

/** A small button that opens a camera view for reading a plate. The view reopens as it was left. */
export function PlateRecognition({ placeholderStyle, onRecognitionResult }: Props) {
  // Only the layer depends on this flag. The recognition hook below sits outside it, so a photo
  // taken earlier survives closing and is shown again.
  const [isOpen, setOpen] = useState(false);
  const insets = useInsets();

  // The callback is optional; without one the result is dropped and the layer still closes.
  function finish(result: PlateRecognitionResult) {
    onRecognitionResult?.(result);
    setOpen(false);
  }

  const recognition = usePlateRecognition({
    filePrefix: 'plate_recognition',
    advice: '识别失败，建议返回手动输入',
    onGiveUp: () => finish(GIVEN_UP),
    // `type` comes after the spread, so it wins over a `type` in the entry.
    onConfirm: (entry) => finish({ ...entry, type: 'OCR_RECOGNITION' }),
  });

  return (
    <>
      <Pressable role="button" aria-label="识别车牌" onPress={() => setOpen(true)}>
        <RecognitionPicture kind="ocrRecognition" style={placeholderStyle} />
      </Pressable>
      {isOpen ? (
        <WindowLayer animationType="slide">
          <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
            {recognition.photo ? (
              <>
                <View style={styles.stage}>
                  <Picture source={{ uri: recognition.photo }} label="车牌照片" style={styles.photo} />
                </View>
                <RecognitionPanel recognition={recognition} uploadColor={CAPTURE_BLUE} />
              </>
            ) : (
              <AimingView recognition={recognition} onCancel={() => setOpen(false)} />
            )}
          </View>
        </WindowLayer>
      ) : null}
    </>
  );
}

/**
 * Sizes follow the window: at 390 by 800 the photo is 350 wide and 160 high, and starts 80 below
 * the top of the stage.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f5f5f5' },
  stage: { flex: 1, alignItems: 'center', paddingTop: windowHeight / 10 },
  photo: { width: windowWidth - 40, height: windowHeight / 5 },
});
