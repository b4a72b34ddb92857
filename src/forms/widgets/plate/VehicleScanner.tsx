/*
 * Scans a vehicle's QR code full screen, has `decodeCar` turn it into a number, and lets the user
 * confirm, scan again or give up. `isTaken` and `result` work as a pair: the ref shuts out further
 * codes from the first one on, `result` swaps the footer's buttons for the panel once the answer
 * is there, and `rescan` resets both. The torch state belongs to the parent. `onFinish` ends the
 * scan with an outcome, `onClose` without one.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Button } from '@/components/kit/Button';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, flexStyles, size } from '@/components/theme';
import { decodeCar } from '@/core/api/decodeCar';
import type { CarType } from '@/core/scanPage';
import { QrScanner } from '@/media/camera/QrScanner';
import { ScannerHeader } from '@/media/camera/ScannerHeader';

interface Props {
  carType: CarType;
  tag?: string;
  torchOn: boolean;
  onTorchChange: (on: boolean) => void;
  /** With the confirmed number, or with none when the user would rather type it. */
  onFinish: (plate?: string) => void;
  onClose: () => void;
}

/** The full-screen scanner, open while it is mounted. The back key does not close it. */
export function VehicleScanner({ carType, tag, torchOn, onTorchChange, onFinish, onClose }: Props) {
  const { bottom } = useInsets();
  // Undefined means no answer yet; an object without `plate` means the reading failed, and still
  // brings up the panel.
  const [result, setResult] = useState<{ plate?: string }>();
  // The camera reports a code many times a second, sooner than any state could follow.
  const isTaken = useRef(false);

  async function decode({ data }: { data: string }) {
    if (isTaken.current) return;
    // Set before the await: codes reported while the request is running return at the check above,
    // so one reading sends one request.
    isTaken.current = true;
    // An answer such as `{ code: 0 }` has no `data`, so `plate` is undefined and the failure panel
    // shows.
    const plate = (await decodeCar({ carTrailerId: data, carType }))?.data?.carTrailerId;
    setResult({ plate });
    // After a failed reading the torch stays as it was, so a rescan goes on in the same light.
    if (plate) onTorchChange(false);
  }

  // Both resets are needed: clearing `result` alone would bring the scan bar back while `decode`
  // still dropped each code.
  function rescan() {
    isTaken.current = false;
    setResult(undefined);
  }

  const footer = (
    <>
      {tag ? <Text style={styles.tag}>{tag}</Text> : null}
      {result ? (
        <View style={[styles.panel, { paddingBottom: bottom }]}>
          <ResultPanel plate={result.plate} onRescan={rescan} onAccept={() => onFinish(result.plate)} />
        </View>
      ) : (
        <View style={[styles.buttons, { marginBottom: bottom }]}>
          <Button color={color.btn.bgPrimary} bordered={false} style={flexStyles.flex1} onPress={onClose}>
            返回
          </Button>
          <Button
            color={color.btn.bgPrimary}
            bordered={false}
            style={flexStyles.flex1}
            onPress={() => onTorchChange(!torchOn)}
          >
            {torchOn ? '关闭手电筒' : '开启手电筒'}
          </Button>
        </View>
      )}
    </>
  );

  // The camera view stays mounted behind the result; only its scan bar goes, and `isTaken`
  // discards what it still reports.
  return (
    <WindowLayer animationType="slide">
      <QrScanner
        onScanResult={decode}
        torchOn={torchOn}
        showScanBar={!result}
        header={<ScannerHeader onClose={onClose} />}
        footer={footer}
      />
    </WindowLayer>
  );
}

/**
 * Without a plate the second button changes its meaning from confirming to typing by hand: the
 * same `onAccept` then passes undefined to `onFinish`. The rescan button becomes the primary one
 * in that case.
 */
function ResultPanel({ plate, onRescan, onAccept }: { plate?: string; onRescan: () => void; onAccept: () => void }) {
  return (
    <>
      <Text style={styles.plate}>{plate || '识别失败'}</Text>
      <Text style={styles.verdict}>{plate ? '请确认识别出的车挂号是否正确' : '识别失败'}</Text>
      <View style={styles.buttons}>
        <QelButton type={plate ? 'cancel' : 'primary'} freezeTime={1000} style={flexStyles.flex1} onPress={onRescan}>
          重扫
        </QelButton>
        <QelButton freezeTime={1000} style={flexStyles.flex1} onPress={onAccept}>
          {plate ? '确定' : '手工填写'}
        </QelButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'center',
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 16,
    fontSize: size.minor,
    color: color.font.textInBg,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  buttons: { flexDirection: 'row', gap: 16, padding: size.standardPaddingHorizontal, paddingBottom: 24 },
  panel: { backgroundColor: color.background.blockBg },
  plate: {
    paddingVertical: 14,
    textAlign: 'center',
    fontSize: size.H2,
    fontWeight: 'bold',
    backgroundColor: color.background.pageBg,
  },
  verdict: { marginTop: 12, textAlign: 'center', fontSize: size.minor, color: color.font.textEmphasisTips },
});
