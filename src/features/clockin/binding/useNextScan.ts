/*
 * Opens the scanner for a leg's other vehicle and the screen that photographs a trailer's plate,
 * and hands the accepted vehicle to the caller's take. A scan request is debounced, then opens
 * ScanPage, whose result goes to handleTrailerResult. A trailer may make a detour through
 * TrailerScan there before it is taken. photographPlate is also returned by itself, for a vehicle
 * that is already shown.
 */
import { selectUploadTrailerPhoto } from '@/core/api/orderModify';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import type { CarType, ScanPageResult } from '@/core/scanPage';
import { isTrailerNumber } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';
import { toast } from '@/platform/toast';
import type { BindLeg } from './rules';
import type { ScannedVehicle } from './types';

const SCAN_DELAY_MS = 500;

type Take = (vehicle: ScannedVehicle) => void;

/** The screens that the binding opens: the scan of the other vehicle, and the photo of a trailer's plate. */
export function useNextScan(navigation: ScreenProps<'TrailerBind'>['navigation'], leg: BindLeg, take: Take) {
  const { order } = leg;
  // Focus cannot tell: an answer may come while the scan page is still closing.
  const isOpen = useMounted();

  function photographPlate(trailer: ScannedVehicle, then: Take) {
    navigation.navigate('TrailerScan', {
      trailerId: trailer.data,
      // The photo is added to the vehicle as scanned, so its number and type stay. An unsuccessful
      // result changes nothing.
      onResult: ({ success, trailerIdPhoto }) => success && then({ ...trailer, trailerIdPhoto }),
    });
  }

  const [handleTrailerResult, checkingScan] = useSingleFlight(async (result: ScanPageResult) => {
    if (!result.success) return;
    if (!isTrailerNumber(result.data)) return take(result);
    // If this question fails, the trailer is not taken and has to be scanned again.
    const answer = await selectUploadTrailerPhoto({ orderId: order.id ?? '' });
    if (!isSuccess(answer)) toast.error('校验挂车拍照要求失败，请重试');
    else if (answer.data !== true) take(result);
    else if (isOpen.current) photographPlate(result, take);
  });

  const openScan = useDebounced((carType: CarType, askedFor: Order) => {
    // The request carries the order it was made for. If another order object has replaced it
    // during the delay, or the screen has lost focus, no scanner opens.
    if (askedFor !== order || !navigation.isFocused()) return;
    const isAnnual = order.orderType?.name === 'REVIEW_BUSINESS';
    navigation.navigate('ScanPage', {
      scanType: 'carId',
      carType,
      preTrailerId: leg.expectedTrailerNo,
      preCarId: order.carId,
      onResult: handleTrailerResult,
      isAnnual,
      useRedavOzur: isAnnual,
    });
  }, SCAN_DELAY_MS);

  return { photographPlate, checkingScan, scan: (carType: CarType) => openScan(carType, order) };
}
