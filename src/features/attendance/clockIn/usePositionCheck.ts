import { useEffect, useRef, useState } from 'react';
import { showAlert } from '@/core/alerts';
import { createLatest } from '@/core/async/latestOnly';
import { isStartedQuietly } from '@/core/async/quietly';
import { useInterval } from '@/core/hooks/useInterval';
import { useOnForeground } from '@/core/hooks/useOnForeground';
import { useMap } from '@/core/location/useMap';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel } from '@/core/store/hooks';
import { driverAttendance } from '../model';
import type { ClockType } from '../types';
import { barred } from './rules';

const NO_POSITION = '当前经纬度获取失败，请检查手机定位是否开启';
const DAY_WATCH_MS = 60_000;

const today = () => new Date().toDateString();

/**
 * Has the driver clocked in today, and if not, is he somewhere he may? Also asked when he comes back to the app and when
 * a day has begun: the page may have been open since yesterday.
 */
export function usePositionCheck(applyType: ClockType) {
  const { getCurrentLocationPromise } = useMap('position');
  const [begin] = useState(createLatest);
  const checkedOn = useRef('');

  const check = useReadAgain(async () => {
    // Where he is has been checked: only a clock-in can be news.
    if (isStartedQuietly()) return driverAttendance.refreshAttendanceStatus();
    const isCurrent = begin();
    checkedOn.current = today();
    void driverAttendance.forgetPosition({ applyType });
    const time = await driverAttendance.checkAttendance({ applyType });
    if (time !== null || !isCurrent()) return;

    // The position source has told the driver of its own failures.
    const fix = await getCurrentLocationPromise().catch(() => undefined);
    if (!isCurrent()) return;
    if (fix?.latitude && fix.longitude) {
      await driverAttendance.checkLocation({ applyType, lat: fix.latitude, lng: fix.longitude });
      return;
    }
    if (fix) showAlert(NO_POSITION);
    driverAttendance.updateClock({ applyType, ...barred(NO_POSITION) });
  });

  function checkAgain() {
    // A leave may have ended meanwhile.
    void driverAttendance.queryDriverAttendanceStatus();
    void check();
  }

  const asked = useModel(driverAttendance, (state) => state.checksAsked);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each value is another request for a check
  useEffect(() => {
    void check();
    return () => void begin();
  }, [asked, check, begin]);
  useOnForeground((fromErrand) => {
    if (!fromErrand) checkAgain();
  });
  useInterval(() => {
    if (checkedOn.current !== today()) checkAgain();
  }, DAY_WATCH_MS);
}
