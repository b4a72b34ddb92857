import dayjs from 'dayjs';
import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { DATE_TIME } from '@/core/helpers/time';
import { insertNavigationEventApi } from '../api';
import type { ExpandMpidResult, NavigationEvent } from '../types';

export const NO_COORDINATES = '当前经纬度获取失败，请检查手机定位是否开启';
const DEFAULT_BATCH = 10;

type Position = { latitude?: number; longitude?: number };

// One navigation runs at a time, so all screens share what has been collected.
let events: NavigationEvent[] = [];
let commonData: Partial<ExpandMpidResult> = {};
let uploadTimer: ReturnType<typeof setTimeout> | undefined;

function dropEvents() {
  clearTimeout(uploadTimer);
  uploadTimer = undefined;
  events = [];
}

function upload() {
  const { carId, orderId, stopSeq, eventMaxNum } = commonData;
  const latest = (type: NavigationEvent['eventType']) =>
    events.filter(({ eventType }) => eventType === type).slice(-(eventMaxNum || DEFAULT_BATCH));
  const eventList = [...latest('NAVIGATION_YAW'), ...latest('NAVIGATION_NO_ENTRY')];
  void insertNavigationEventApi({ carId, orderId, stopSeq, eventList });
  dropEvents();
}

function buffer(event: NavigationEvent) {
  events.push(event);
  if (commonData.eventIntervalTime) uploadTimer ??= setTimeout(upload, commonData.eventIntervalTime * 1000);
}

function setYwaCommonData(route: Partial<ExpandMpidResult>) {
  commonData = { ...route };
}

/** Stamps yaw and no-entry events with time and place, and uploads the latest at the pace that the server set. */
export function useYawIncident({ getCurrentLocation }: { getCurrentLocation(): Promise<Position | null | undefined> }) {
  useEffect(
    () => () => {
      dropEvents();
      setYwaCommonData({});
    },
    [],
  );

  async function collect(eventType: NavigationEvent['eventType'], extendRange: object) {
    // The position source shows its own failures.
    const fix = await getCurrentLocation().catch(() => undefined);
    if (!fix) return;
    const { latitude: lat, longitude: lon } = fix;
    if (lat && lon) buffer({ eventTime: dayjs().format(DATE_TIME), lon, lat, eventType, extendRange });
    else showAlert(NO_COORDINATES);
  }

  return {
    collectYawIncident: (recalculation: object) => collect('NAVIGATION_YAW', recalculation),
    collectPathSituation: (pathSituationInfo: unknown[]) => collect('NAVIGATION_NO_ENTRY', { pathSituationInfo }),
    setYwaCommonData,
  };
}
