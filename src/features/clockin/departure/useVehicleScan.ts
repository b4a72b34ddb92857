/*
 * Leads from the departure screen through the scanner to TrailerBind. scan rereads the order and
 * opens ScanPage; onResult takes the answer, sends a trailer through TrailerScan if its plate must
 * be photographed, and ends in bind, which opens the binding screen. Each wait is followed by a
 * check that the screen is still mounted, so a late answer opens nothing.
 */
import { showAlert } from '@/core/alerts';
import { selectUploadTrailerPhoto } from '@/core/api/orderModify';
import { sleep } from '@/core/async/sleep';
import { useEvent } from '@/core/hooks/useEvent';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { Navigation } from '@/core/navigation/types';
import type { ScanPageResult } from '@/core/scanPage';
import { holdOrder } from '@/features/tasks/model';
import { isTrailerNumber } from '@/features/tasks/rules';
import type { ScannedVehicle } from '../binding/types';
import type { DepartureParams } from '../steps/types';
import type { LegSteps } from '../steps/useLegSteps';

/** Scans the first vehicle, takes the photo of a trailer's plate where the order demands it, and goes on to bind. */
export function useVehicleScan(leg: LegSteps, params: DepartureParams, navigation: Pick<Navigation, 'navigate'>) {
  const { orderId, orderSectionId, trailerId } = params;
  const mounted = useMounted();

  const bind = useEvent((scanResult: ScannedVehicle) => {
    const siteIndex = leg.order.sectionPojoList?.findIndex((section) => section.orderSectionId === orderSectionId) ?? 0;
    if (mounted.current) navigation.navigate('TrailerBind', { scanResult, siteIndex, orderSectionId });
  });

  // A tractor goes straight on to bind. For a trailer a failed question ends the scan with an
  // alert, since going on could skip a demanded photo.
  const [onResult, checking] = useSingleFlight(async (scanned: ScanPageResult) => {
    if (!scanned.success) return;
    if (isTrailerNumber(scanned.data)) {
      const answer = await selectUploadTrailerPhoto({ orderId });
      if (!mounted.current) return;
      if (!isSuccess(answer)) return showAlert('校验挂车拍照要求失败，请重试');
      if (answer.data) {
        return navigation.navigate('TrailerScan', {
          trailerId: scanned.data,
          // The photo's result is spread over the scan, so its number wins, while the scan's type
          // is restored last and still tells how the vehicle was read.
          onResult: (photo) => bind({ ...scanned, ...photo, type: scanned.type }),
        });
      }
    }
    // The scanner closes itself first.
    await sleep(1);
    bind(scanned);
  });

  const [scan, rereading] = useSingleFlight(async () => {
    // The order is read anew so that the scanner gets its current carId. Without an id in the
    // answer nothing opens.
    const order = await leg.rereadOrder();
    if (!mounted.current || !order?.id) return;
    // TrailerBind gets no order in its parameters, so the fresh one is put in the model before the
    // scan begins.
    holdOrder(order);
    const isAnnual = leg.orderType?.name === 'REVIEW_BUSINESS';
    navigation.navigate('ScanPage', {
      tag: '请扫描 车头/车挂 二维码',
      scanType: 'carId',
      preTrailerId: trailerId ?? undefined,
      preCarId: order.carId,
      isAnnual,
      useRedavOzur: isAnnual,
      onResult,
    });
  });
  // Each wait ends by opening a screen, so nothing else may be begun meanwhile.
  return { scanVehicles: () => void scan(), scanWaits: rereading || checking };
}
