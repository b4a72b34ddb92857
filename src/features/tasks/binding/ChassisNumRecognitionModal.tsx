import { type Ref, useImperativeHandle, useState } from 'react';
import { WindowLayer } from '@/components/kit/WindowLayer';
import type { CarType } from '@/core/scanPage';
import { VehicleScanView } from '@/features/capture/shared/VehicleScanView';
import { isTrailerNumber } from '../rules';

interface ScanRequest {
  /** The hint over the camera picture. */
  tag?: string;
  /** Handed back unchanged in the result. */
  flag?: unknown;
  carType?: CarType;
  /** The order's own numbers, offered as shortcuts on the manual panel. */
  carId?: string;
  trailerId?: string;
}

export interface ChassisNumRecognitionHandle {
  show(request?: ScanRequest): void;
  hide(): void;
}

interface RecognisedVehicle {
  success: true;
  carChangeAfter: string;
  /** "MODIFY_QR_CODE", "MODIFY_BAR_CODE" or "MODIFY_CRAFT". */
  type: string;
  flag: unknown;
  /** What the number is, whatever was asked for. */
  carType: 'HEAD' | 'HANGING';
}

interface Props {
  scanRef: Ref<ChassisNumRecognitionHandle>;
  onRecognitionResult?: (result: RecognisedVehicle) => void;
  /** Called on every close, also the one after a result. */
  onDismiss?: () => void;
}

/** Identifies a tractor or a trailer over the current screen, by a code on it or by hand. */
export function ChassisNumRecognitionModal({ scanRef, onRecognitionResult, onDismiss }: Props) {
  const [request, setRequest] = useState<ScanRequest>();

  function hide() {
    setRequest(undefined);
    onDismiss?.();
  }

  useImperativeHandle(scanRef, () => ({ show: (options = {}) => setRequest(options), hide }));

  if (!request) return null;
  const { tag, flag, carType, carId, trailerId } = request;
  return (
    <WindowLayer animationType="slide">
      <VehicleScanView
        variant="modal"
        scanType="carId"
        tag={tag}
        carType={carType}
        preCarId={carId}
        preTrailerId={trailerId}
        onClose={hide}
        onResult={({ data, type }) => {
          onRecognitionResult?.({
            success: true,
            carChangeAfter: data,
            type,
            flag,
            carType: isTrailerNumber(data) ? 'HANGING' : 'HEAD',
          });
          hide();
        }}
      />
    </WindowLayer>
  );
}
