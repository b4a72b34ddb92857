import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { Code } from '@/platform/camera/types';
import { steadyNow } from '@/platform/steadyClock';
import { CameraStatusCard } from './CameraStatusCard';
import { ALL_CODE_TYPES } from './codeTypes';
import { ScanCamera } from './ScanCamera';
import { ScanFrame, SHADE } from './ScanFrame';

export interface QrScannerProps {
  /** Called again and again while a code is in view. `type` is "QR_CODE", "CODE_128" and so on. */
  onScanResult: (code: Code) => void;
  /** Reads nothing; the picture stays. */
  paused?: boolean;
  torchOn?: boolean;
  showScanBar?: boolean;
  /** The least time between two reads, in milliseconds. */
  scanInterval?: number;
  /** Shown under the frame. */
  hintText?: string;
  /** Lies along the top edge. */
  header?: ReactNode;
  /** Directly under the frame and its hint. */
  children?: ReactNode;
  /** Lies along the bottom edge. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A camera view with an aiming frame that reads QR codes and barcodes. */
export function QrScanner({
  onScanResult,
  paused = false,
  torchOn = false,
  showScanBar = true,
  scanInterval = 0,
  hintText,
  header,
  children,
  footer,
  style,
}: QrScannerProps) {
  const focused = useScreenFocused();
  const lastReadAt = useRef(Number.NEGATIVE_INFINITY);

  function read(code: Code) {
    if (steadyNow() - lastReadAt.current < scanInterval) return;
    lastReadAt.current = steadyNow();
    onScanResult(code);
  }

  // A covered screen must give the camera up: Android lends it to one view at a time.
  if (!focused) return <View style={[styles.scanner, style]} />;

  return (
    <ScanCamera
      style={[styles.scanner, style]}
      flashMode={torchOn ? 'torch' : 'off'}
      barCodeTypes={ALL_CODE_TYPES}
      onBarCodeRead={paused ? undefined : read}
    >
      {(camera) => (
        <>
          <View style={styles.shade} />
          <ScanFrame showScanBar={showScanBar && !paused && !camera.error}>
            {camera.error ? <CameraStatusCard {...camera} /> : null}
          </ScanFrame>
          <View style={styles.shade}>
            {hintText ? <Text style={styles.hint}>{hintText}</Text> : null}
            {children}
          </View>
          <View style={[styles.edge, styles.top]}>{header}</View>
          <View style={[styles.edge, styles.bottom]}>{footer}</View>
        </>
      )}
    </ScanCamera>
  );
}

const styles = StyleSheet.create({
  scanner: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  shade: { flex: 1, alignItems: 'center', backgroundColor: SHADE },
  hint: { marginTop: 16, color: color.font.textInBg, fontSize: size.minor },
  edge: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
