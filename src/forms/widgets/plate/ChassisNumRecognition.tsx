/*
 * Draws a button, as text or as a picture, that mounts `VehicleScanner` and turns its answer into
 * a tagged result. The scanner exists only while open, so each opening starts with a fresh
 * reading, while the torch state lives here and outlasts it. Finishing reports a result and
 * closes; closing alone reports nothing.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import type { CarType } from '@/core/scanPage';
import { RecognitionPicture } from './RecognitionPicture';
import { VehicleScanner } from './VehicleScanner';

/** Without `success` the user has chosen to type the number instead. */
export type QrRecognitionResult =
  | { success: true; carChangeAfter: string; type: 'QR_CODE_SCAN' }
  | { success: false; carChangeAfter?: undefined; type?: undefined };

export interface ChassisNumRecognitionProps {
  /**
   * Not called when the user merely closes the scanner, so a caller cannot count on one result for
   * each opening.
   */
  onRecognitionResult?: (result: QrRecognitionResult) => void;
  carType?: CarType;
  /** Makes the entry a small text button instead of the picture. */
  btnTitle?: string;
  btnDisable?: boolean;
  /**
   * Reaches the picture only; with `btnTitle` it has no effect.
   */
  placeholderStyle?: StyleProp<ViewStyle>;
  /** A hint above the scanner's buttons. */
  tag?: string;
}

/** A small button that reads a vehicle's number from its QR code. */
export function ChassisNumRecognition({
  onRecognitionResult,
  carType = '',
  btnTitle,
  btnDisable = false,
  placeholderStyle,
  tag,
}: ChassisNumRecognitionProps) {
  const [isOpen, setOpen] = useState(false);
  const [torchOn, setTorchOn] = useState(false);
  const titleColor = btnDisable ? color.font.textMain : color.label.tips;

  // A missing or empty plate counts as giving up: `finish('沪K8216挂')` reports success with that
  // number, `finish()` reports `{ success: false }`.
  const finish = (plate?: string) => {
    onRecognitionResult?.(plate ? { success: true, carChangeAfter: plate, type: 'QR_CODE_SCAN' } : { success: false });
    setOpen(false);
  };

  // An empty `btnTitle` counts as none: the picture is drawn and the label falls back to '扫码'.
  return (
    <>
      <Pressable role="button" aria-label={btnTitle || '扫码'} disabled={btnDisable} onPress={() => setOpen(true)}>
        {btnTitle ? (
          <Text style={[styles.title, { color: titleColor, borderColor: titleColor }]}>{btnTitle}</Text>
        ) : (
          <RecognitionPicture kind="qrCodeRecognition" dimmed={btnDisable} style={placeholderStyle} />
        )}
      </Pressable>
      {isOpen ? (
        <VehicleScanner
          carType={carType}
          tag={tag}
          torchOn={torchOn}
          onTorchChange={setTorchOn}
          onFinish={finish}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 8, paddingVertical: 3, borderWidth: 1, borderRadius: 4, fontSize: fontSize.small },
});
