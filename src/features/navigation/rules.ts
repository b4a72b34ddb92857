export const PHOTO_STATE = { FAILED: 10, PENDING: 20, OBTAINED: 30 } as const;

export const JAM_POLL_INTERVAL_MS = 10_000;
export const JAM_POLL_LIMIT_MS = 90_000;
export const JAM_MAX_ANSWERS = 8;

export const JAM_STARTED = '堵车自动拍照开始！等待获取照片';
export const JAM_OBTAINED = '照片获取成功，堵车自动取证完成';

/** How a request for jam photos has ended, going by its `count`-th answer; undefined while it goes on. */
export function jamOutcome(state: number | null | undefined, count: number) {
  if (state === PHOTO_STATE.OBTAINED) return 'obtained';
  if (state === PHOTO_STATE.FAILED) return 'failed';
  return state === PHOTO_STATE.PENDING && count >= JAM_MAX_ANSWERS ? 'timedOut' : undefined;
}
