import { useEffect, useRef, useState } from 'react';
import { useAmapNaviGlobalListeners } from '@/core/bridges/useAmapNaviListeners';
import { useEvent } from '@/core/hooks/useEvent';
import { useModel } from '@/core/store/hooks';
import { calculateTimeDifference, formatToYMDHM, isOnHour } from '@/features/tasks/shared/time';
import type { NaviInfo } from '@/platform/navi/types';
import { naviOnWay } from '../model';
import { followDelay, type LateEpisode } from './lateEpisode';

export interface DelayDisplay {
  earlyArrival: boolean;
  diffTime?: string;
}

const NO_ESTIMATE: DelayDisplay = { earlyArrival: true };

/** Compares the navigation's estimates with the leg's planned arrival, and says when a delay is to be announced. */
export function useDelayEstimate(drawerVisible: boolean, onNotice: (text: string) => void) {
  const planArriveTime = useModel(naviOnWay, (state) => state.section.planArriveTime);
  const [display, setDisplay] = useState(NO_ESTIMATE);
  const lastInfo = useRef<NaviInfo>(undefined);
  const lateEpisode = useRef<LateEpisode>({ noticeOpen: false });

  const estimate = useEvent((): DelayDisplay => {
    if (!planArriveTime || lastInfo.current?.pathRetainTime == null) return NO_ESTIMATE;
    const { sign, data } = calculateTimeDifference(lastInfo.current.pathRetainTime, planArriveTime);
    return { earlyArrival: sign, diffTime: data };
  });

  const onNaviInfoUpdate = useEvent((info: NaviInfo) => {
    lastInfo.current = info;
    const latest = estimate();
    const { episode, notify } = followDelay(lateEpisode.current, {
      late: !latest.earlyArrival,
      now: Date.now(),
      mayNotify: isOnHour() && !drawerVisible,
    });
    lateEpisode.current = episode;
    if (notify) onNotice(`规定到达时间为：${formatToYMDHM(planArriveTime)}，预计时间延误：${latest.diffTime}。`);
    // Estimates come every second, so a hidden drawer is not drawn again for each.
    if (drawerVisible || notify || !display.diffTime || !planArriveTime) setDisplay(latest);
  });
  useAmapNaviGlobalListeners({ onNaviInfoUpdate, allowBackground: true });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the estimate depends on the plan, and is due on opening
  useEffect(() => {
    if (!display.diffTime) setDisplay(estimate());
  }, [planArriveTime, drawerVisible]);

  return {
    display,
    getLastInfo: () => lastInfo.current,
    endNotice() {
      lateEpisode.current = { ...lateEpisode.current, noticeOpen: false };
    },
  };
}
