import { keepQuiet } from '@/core/async/quietly';
import { useMap } from '@/core/location/useMap';
import { carHandover } from '../model';

/** One position fix, for the tank figures of a tractor (fuel prices go by province) and for its address. */
export function useLocator() {
  const { getCurrentLocationPromise } = useMap();
  return async function locate(carId?: string | null) {
    const inSameWay = keepQuiet();
    // The position source has already told the driver of a failure.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    const province = fix?.province;
    if (carId && province) void inSameWay(() => carHandover.selectTankInfo({ carId, province }));
    return fix?.address;
  };
}
