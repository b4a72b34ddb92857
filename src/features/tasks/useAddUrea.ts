/*
 * Checks with the server that a vehicle belongs to the fleet and, if the answer is a success,
 * opens the scan screen for it.
 */
import { useLatest } from '@/core/hooks/useLatest';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** Opens the scan of a urea dispenser, which only the fleet's own vehicles may use. */
export function useAddUrea(carId: string, params?: { pushPageNameSource: string }) {
  const navigation = useAppNavigation();
  const mounted = useMounted();
  // The closure keeps the `carId` of the press while this ref follows the one now shown, so the
  // two can be compared after the wait.
  const shownCarId = useLatest(carId);
  return useSingleFlight(
    async () => {
      const answer = await basicData.isOwnCar({ carId });
      // The user may have left the screen or switched vehicles while the check ran, and a late
      // answer must not pull them into a scan for the wrong one.
      if (isSuccess(answer) && mounted.current && shownCarId.current === carId && navigation.isFocused())
        navigation.navigate('ScanCode', { ...params, carId, type: 'AddUrea' });
    },
    () => carId,
  );
}
