import { type PropsWithChildren, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { color, flexStyles } from '@/components/theme';
import type { ScanPageParams } from '@/core/scanPage';
import { ScannerHeader } from '@/media/camera/ScannerHeader';
import type { Code } from '@/platform/camera/types';
import { SCAN_PROMPTS } from '../vehicleScan/identifyVehicle';
import { ManualPanel } from '../vehicleScan/ManualPanel';
import { PANEL_TITLES, type Panel, PanelBar } from '../vehicleScan/PanelBar';
import { ScanPanel } from '../vehicleScan/ScanPanel';
import { useCertificateWarning } from '../vehicleScan/useCertificateWarning';
import { useVehicleScan } from '../vehicleScan/useVehicleScan';

const PLACEHOLDERS = {
  page: { tractor: '输入实际车牌号', trailer: '输入实际车挂号' },
  modal: { tractor: '输入车牌号', trailer: '输入车挂号' },
};

interface Props extends Omit<ScanPageParams, 'onResult' | 'flag'> {
  /**
   * The modal is the plainer one: it warns of no certificates, suggests no manual entry, leaves a QR code's
   * vehicle kind to the server, and closes on "取消".
   */
  variant: 'page' | 'modal';
  /** The holder is on its way out: nothing more is read or delivered. */
  closing?: boolean;
  /** With the vehicle's number and how it was found; in normal mode, with the code as read. The holder closes. */
  onResult: (result: Code) => void;
  onClose: () => void;
}

/** Identifies a tractor or trailer by its QR code, its chassis barcode or by hand. It fills its holder. */
export function VehicleScanView({
  variant,
  scanType = 'carId',
  carType = '',
  tag,
  preCarId,
  preTrailerId,
  manual = true,
  closing = false,
  onResult,
  onClose,
  ...checks
}: Props) {
  const isPage = variant === 'page';
  const forVehicle = scanType === 'carId';
  const [panel, setPanel] = useState<Panel>('scan');
  const [torchOn, setTorchOn] = useState(false);
  const scan = useVehicleScan({ ...checks, carType, trustQrKind: !isPage, closing, onIdentified: onResult });
  const certificates = useCertificateWarning(isPage && !closing ? scan.candidate : undefined);
  const isScanning = panel === 'scan';

  function show(next: Panel) {
    setPanel(next);
    if (next === 'manual') setTorchOn(false);
  }

  return (
    <View style={styles.view}>
      <StatusBar translucent backgroundColor="transparent" barStyle={isScanning ? 'light-content' : 'dark-content'} />
      <View style={flexStyles.flex1}>
        <Layer shown={isScanning}>
          <ScanPanel
            hint={tag || SCAN_PROMPTS[carType]}
            paused={!isScanning || closing}
            showScanBar={scan.phase === 'free'}
            torchOn={torchOn && !closing}
            onToggleTorch={() => setTorchOn(!torchOn)}
            onScanResult={forVehicle ? scan.read : onResult}
            onGiveUp={isPage && forVehicle ? () => show('manual') : undefined}
          />
        </Layer>
        <Layer shown={!isScanning}>
          <ManualPanel
            carType={carType}
            preCarId={preCarId}
            preTrailerId={preTrailerId}
            value={scan.manualId}
            placeholder={PLACEHOLDERS[variant][carType === 'HANGING' ? 'trailer' : 'tractor']}
            warning={certificates.warning}
            searchable={forVehicle}
            onChoose={scan.choose}
            onConfirm={scan.confirmChoice}
            onCancel={isPage ? () => show('scan') : onClose}
          />
        </Layer>
        <View style={styles.header}>
          <ScannerHeader
            title={PANEL_TITLES[panel]}
            tint={isScanning ? color.font.textInBg : color.font.textMain}
            onClose={onClose}
          />
        </View>
      </View>
      {manual ? <PanelBar shown={panel} onSelect={show} /> : null}
      <Loading loading={scan.phase === 'checking' || certificates.loading} onBack={onClose} />
    </View>
  );
}

/** A hidden panel stays mounted, so that the camera need not start again. */
function Layer({ shown, children }: PropsWithChildren<{ shown: boolean }>) {
  return (
    <View aria-hidden={!shown} style={[StyleSheet.absoluteFill, !shown && styles.hidden]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: '#000' },
  hidden: { opacity: 0, pointerEvents: 'none' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
