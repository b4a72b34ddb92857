/*
 * Hands back a function that opens the scan screen for a station and, after a successful scan, the
 * binding screen with the scan result and the station's index. A failed scan ends there and leaves
 * the binding closed.
 */
import { useSafeTimeout } from '@/core/hooks/useSafeTimeout';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { expectedTrailer } from '@/features/clockin/shared/expectedTrailer';
import { mineTask } from '../model';
import type { StationEntry } from '../types';

/** Time for the scan screen to close. */
const BIND_DELAY = 500;

/** Scans a station's first vehicle and goes on to the binding. */
export function useTrailerScan() {
  const navigation = useAppNavigation();
  const safeSetTimeout = useSafeTimeout();

  return (station: StationEntry, siteIndex: number) => {
    // Read at the press and not at render, so the scan starts from the order data as it is then.
    const { costInfo, PDABindInfo } = mineTask.getState();
    navigation.navigate('ScanPage', {
      tag: '请扫描车头/车挂',
      scanType: 'carId',
      preTrailerId: expectedTrailer(station, PDABindInfo[0], costInfo.trailerNo),
      preCarId: costInfo.carId,
      onResult(scanResult) {
        if (!scanResult.success) return;
        safeSetTimeout(() => navigation.navigate('TrailerBind', { scanResult, siteIndex }), BIND_DELAY);
      },
    });
  };
}
