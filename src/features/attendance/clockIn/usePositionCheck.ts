import { useMount } from '@/components/hooks/useMount';
import { showAlert } from '@/core/alerts';
import { useMounted } from '@/core/hooks/useMounted';
import { useMap } from '@/core/location/useMap';
import { useReadAgain } from '@/core/send/useReadAgain';
import { driverAttendance } from '../model';
import type { ClockType } from '../types';
import { barred } from './rules';

const NO_POSITION = '当前经纬度获取失败，请检查手机定位是否开启';

/** Has the driver clocked in today, and if not, is he somewhere he may? */
export function usePositionCheck(applyType: ClockType) {
  const { getCurrentLocationPromise } = useMap('position');

  const mounted = useMounted();

  const check = useReadAgain(async () => {
    void driverAttendance.forgetPosition({ applyType });
    const time = await driverAttendance.checkAttendance({ applyType });
    if (time !== null || !mounted.current) return;

    // The position source has told the driver of its own failures.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    if (!mounted.current) return;
    if (fix?.latitude && fix.longitude) {
      await driverAttendance.checkLocation({ applyType, lat: fix.latitude, lng: fix.longitude });
      return;
    }
    if (fix) showAlert(NO_POSITION);
    driverAttendance.updateClock({ applyType, ...barred(NO_POSITION) });
  });
  useMount(() => void check());
}
