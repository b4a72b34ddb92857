/*
 * Reads the answers of the fence check: whether the position is inside, whether fences are
 * configured, how soon to ask again and where the car is. Merging filters the circles each time,
 * so a merged answer holds only circles with a radius and a centre.
 */
import type { ClockCircle, FenceCheckResult } from './types';

const MIN_PERIOD_SECONDS = 5;

export const isInside = (check: FenceCheckResult) => check.reminderIconEnum?.name === 'SUCCESS_ICON';

export const hasFences = (check?: FenceCheckResult) => check?.whetherConfigureLocation?.name === 'WHETHER_YES';

/**
 * A frequency of 12 gives 12000 ms and 3 gives 5000. The `|| 0` is needed because Math.max would
 * pass a NaN on.
 */
export const rangeCheckPeriod = (check?: FenceCheckResult) =>
  Math.max(MIN_PERIOD_SECONDS, Number(check?.switchFrequency) || 0) * 1000;

/**
 * Zero counts as given, so a circle centred on longitude 0 is kept.
 */
const isGiven = (value: unknown) => value != null && value !== '';

export function sanitizeClockCircleVoList(circles: (ClockCircle | null)[] | null | undefined) {
  if (!Array.isArray(circles)) return undefined;
  const whole = circles.filter(
    (circle) => circle && [circle.radius, circle.centerLongitude, circle.centerLatitude].every(isGiven),
  );
  return whole.length > 0 ? whole : undefined;
}

/** A periodic answer may leave out the fences and their settings; they then stay as they were. */
export const mergeFenceInfo = (kept: FenceCheckResult | undefined, fresh: FenceCheckResult): FenceCheckResult => ({
  ...kept,
  ...fresh,
  clockLonAndLatVoList: fresh.clockLonAndLatVoList ?? kept?.clockLonAndLatVoList,
  clockCircleVoList: sanitizeClockCircleVoList(fresh.clockCircleVoList ?? kept?.clockCircleVoList),
  switchFrequency: fresh.switchFrequency ?? kept?.switchFrequency,
  whetherConfigureLocation: fresh.whetherConfigureLocation ?? kept?.whetherConfigureLocation,
});

/**
 * Null converts to 0 and undefined to NaN, both falsy, so one missing coordinate discards the
 * whole position.
 */
export function carPositionOf({ carLongitude, carLatitude }: FenceCheckResult) {
  const position = { longitude: Number(carLongitude), latitude: Number(carLatitude) };
  return position.longitude && position.latitude ? position : undefined;
}
