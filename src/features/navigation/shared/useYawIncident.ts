import dayjs from 'dayjs';
import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { DATE_TIME } from '@/core/helpers/time';
import { currentSession } from '@/core/store/session';
import { insertNavigationEventApi } from '../api';
import { EventCollector } from '../events/EventCollector';
import type { ExpandMpidResult, NavigationEvent } from '../types';

export const NO_COORDINATES = '当前经纬度获取失败，请检查手机定位是否开启';

type Position = { latitude?: number; longitude?: number };

// One navigation runs at a time, so all screens share what has been collected until the last has left.
const collector = new EventCollector(insertNavigationEventApi);
let users = 0;

function join() {
  const session = currentSession();
  users += 1;
  return () => {
    if (--users > 0) return;
    if (session === currentSession()) collector.finish();
    else collector.discard();
  };
}

const setYwaCommonData = (route: Partial<ExpandMpidResult>) => collector.setCommonData(route);

/** Stamps yaw and no-entry events with time and place, and uploads the latest at the pace that the server set. */
export function useYawIncident({ getCurrentLocation }: { getCurrentLocation(): Promise<Position | null | undefined> }) {
  useEffect(join, []);

  async function collect(eventType: NavigationEvent['eventType'], extendRange: object) {
    const { leg } = collector;
    // The position source shows its own failures.
    const fix = await getCurrentLocation().catch(() => undefined);
    if (!fix || users === 0) return;
    const { latitude: lat, longitude: lon } = fix;
    if (lat && lon) collector.add({ eventTime: dayjs().format(DATE_TIME), lon, lat, eventType, extendRange }, leg);
    else showAlert(NO_COORDINATES);
  }

  return {
    collectYawIncident: (recalculation: object) => collect('NAVIGATION_YAW', recalculation),
    collectPathSituation: (pathSituationInfo: unknown[]) => collect('NAVIGATION_NO_ENTRY', { pathSituationInfo }),
    setYwaCommonData,
  };
}
