const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const PLANNED_TIME = /^(\d{4})[-/](\d{2})[-/](\d{2})(?:\s+(\d{2}):(\d{2})(?::(\d{2}))?)?$/;

type Timestamp = number | null | undefined;

export const getTimeDiffWithNow = (timestamp: Timestamp, now = Date.now()) => (timestamp ? now - timestamp : undefined);

/** False without a timestamp; one in the future is within any span. */
export function isWithinTimeRange(timestamp: Timestamp, seconds = 60, now = Date.now()) {
  const passed = getTimeDiffWithNow(timestamp, now);
  return passed !== undefined && passed <= seconds * 1000;
}

export const isWithinOneMinute = (timestamp: Timestamp, now = Date.now()) => isWithinTimeRange(timestamp, 60, now);

/** Not-a-number for what cannot be read. */
function readPlannedTime(time: string | number) {
  if (typeof time === 'number') return time;
  const parts = PLANNED_TIME.exec(time.trim());
  if (!parts) return Number.NaN;
  const part = (index: number) => Number(parts[index] ?? 0);
  return new Date(part(1), part(2) - 1, part(3), part(4), part(5), part(6)).getTime();
}

/** How far the expected arrival lies from the planned one; `sign` is true when on time or early. */
export function calculateTimeDifference(
  remainingSeconds: number | string | null | undefined,
  plannedTime: number | string | null | undefined,
  now = Date.now(),
) {
  const difference =
    remainingSeconds && plannedTime ? readPlannedTime(plannedTime) - (now + Number(remainingSeconds) * 1000) : 0;
  if (!Number.isFinite(difference)) return { sign: true, data: '0分' };

  const size = Math.abs(difference);
  const amount = (count: number, unit: string) => (count >= 1 ? `${Math.floor(count)}${unit}` : '');
  const data = amount(size / DAY, '天') + amount((size % DAY) / HOUR, '小时') + amount((size % HOUR) / MINUTE, '分');
  return { sign: difference >= 0, data: data || '0分' };
}

/** True from the full hour to the end of its minute 10. */
export const isOnHour = (now = Date.now()) => new Date(now).getMinutes() <= 10;

/** Cuts the seconds off a time text; any other text stays as it is. */
export const formatToYMDHM = (time: string | null | undefined) =>
  time?.match(/^\d{4}[-/]\d{2}[-/]\d{2} \d{2}:\d{2}/)?.[0] ?? time ?? '';
