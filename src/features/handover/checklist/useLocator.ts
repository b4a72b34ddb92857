import { useMap } from '@/core/location/useMap';
import { carHandover } from '../model';

/** One position fix, for the tank figures of a tractor (fuel prices go by province) and for its address. */
export function useLocator() {
  const { getCurrentLocationPromise } = useMap();
  return async function locate(carId?: string | null) {
    // The position source has already told the driver of a failure.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    if (carId && fix?.province) void carHandover.selectTankInfo({ carId, province: fix.province });
    return fix?.address;
  };
}
