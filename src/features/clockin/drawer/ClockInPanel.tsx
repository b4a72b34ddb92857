/*
 * Lays out the drawer shared by clock-ins, switching between the scanner and the location view
 * passed as children. The clock-in object drives it: its state picks the view and the drawer's
 * height, and its handlers receive scan results and the wish to close. A paused scanner stays in
 * view with a button that calls `showScanner`, which ends the pause.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { QrScanner } from '@/media/camera/QrScanner';
import { TorchSwitch } from '@/media/camera/TorchSwitch';
import { ScanButton } from './ScanButton';
import type { ClockIn } from './useClockIn';

interface Props {
  clockIn: ClockIn;
  /** False until the look-ups have answered. */
  isOpen: boolean;
  loading?: boolean;
  /** Named above the scanner. */
  place?: string;
  scanInterval?: number;
  /** The location view. */
  children: ReactNode;
}

/** The drawer of a clock-in: the scanner for the site's code, or else the location view. */
export function ClockInPanel({ clockIn, isOpen, loading, place, scanInterval, children }: Props) {
  // Kept here and not in the scanner's branch, so the choice outlasts a switch to the location
  // view and back.
  const [torchOn, setTorchOn] = useState(false);
  // The loading overlay stands beside the drawer, not inside it, so it can show while `isOpen` is
  // still false. Going back from it closes the clock-in just as the drawer does.
  return (
    <>
      <NewDrawer isOpen={isOpen} drawerHeight={clockIn.scanning ? '76%' : '60%'} closeDrawer={clockIn.close}>
        {clockIn.scanning ? (
          <>
            <Text style={styles.site}>
              打卡站点：<Text style={styles.name}>{place}</Text>
            </Text>
            <QrScanner
              hintText="请扫分拨场所码"
              scanInterval={scanInterval}
              paused={clockIn.scanPaused}
              torchOn={torchOn}
              header={<TorchSwitch on={torchOn} onToggle={() => setTorchOn(!torchOn)} />}
              onScanResult={clockIn.onScanResult}
            >
              {clockIn.scanPaused ? (
                <View style={styles.scanAgain}>
                  <ScanButton filled onPress={clockIn.showScanner} />
                </View>
              ) : null}
            </QrScanner>
          </>
        ) : (
          <View style={styles.location}>{children}</View>
        )}
      </NewDrawer>
      <Loading loading={loading} onBack={clockIn.close} />
    </>
  );
}

const styles = StyleSheet.create({
  site: { paddingHorizontal: 16, paddingBottom: 12, fontSize: size.main },
  scanAgain: { marginTop: 12 },
  name: { fontSize: size.main, fontWeight: 'bold' },
  location: { flex: 1, paddingHorizontal: 16, paddingBottom: 16 },
});
