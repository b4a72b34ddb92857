import type { LocationFix } from '@/core/location/AMapGeolocation';
import { isWithinTimeRange } from '@/features/tasks/shared/time';
import type { ReportPosition, TrafficReport } from './types';

const JAM_LOCK_SECONDS = 90;

const PHOTO_STATE = { FAILED: 10, PENDING: 20, OBTAINED: 30 } as const;

export const JAM_POLL_INTERVAL_MS = 10_000;
export const JAM_POLL_LIMIT_MS = 90_000;
const JAM_MAX_ANSWERS = 8;

export const JAM_STARTED = '堵车自动拍照开始！等待获取照片';
export const JAM_OBTAINED = '照片获取成功，堵车自动取证完成';

/** How a request for jam photos has ended, going by its `count`-th answer; undefined while it goes on. */
export function jamOutcome(state: number | null | undefined, count: number) {
  if (state === PHOTO_STATE.OBTAINED) return 'obtained';
  if (state === PHOTO_STATE.FAILED) return 'failed';
  return state === PHOTO_STATE.PENDING && count >= JAM_MAX_ANSWERS ? 'timedOut' : undefined;
}

/** The drawer's words for photos that did not come. It names the wait that is left of the lock. */
export function jamFailureText(count: number) {
  const wait = count < JAM_MAX_ANSWERS ? `${(JAM_MAX_ANSWERS - count) * 10}秒后` : '';
  return `照片获取失败，堵车自动取证失败！请${wait}重试或手动拍照上传`;
}

/** A time that lies ahead is from before the phone's clock was set back. */
export const isJamLocked = (obtainEvidenceTime: number | null | undefined, now = Date.now()) =>
  Number(obtainEvidenceTime) <= now && isWithinTimeRange(obtainEvidenceTime, JAM_LOCK_SECONDS, now);

/** Why jam photos cannot be asked for now. A vehicle of which nothing is known counts as capable. */
export function jamRefusal(
  state: { obtainEvidenceEnable?: boolean; obtainEvidenceTime?: number | null },
  now = Date.now(),
) {
  if (state.obtainEvidenceEnable === false) return '您的车辆硬件设备暂不支持自动拍照';
  return isJamLocked(state.obtainEvidenceTime, now) ? '请1分钟30秒后再操作' : undefined;
}

export const positionOfFix = (fix: LocationFix | undefined): ReportPosition => ({
  lat: fix?.latitude,
  lon: fix?.longitude,
  reportAddress: fix?.address || undefined,
});

export const trafficReport = (
  order: { id: string; carId: string },
  empId: string | undefined,
  position: ReportPosition,
): TrafficReport => ({
  orderId: order.id,
  reportContent: '堵车',
  reportType: 'TRAFFIC_JAM',
  empId,
  reportSource: 'APP',
  carId: order.carId,
  sourceType: 1,
  ...position,
});
