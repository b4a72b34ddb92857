import dayjs, { type ConfigType } from 'dayjs';

/** How times travel to and from the back end. */
export const DATE_TIME = 'YYYY-MM-DD HH:mm:ss';
export const DATE = 'YYYY-MM-DD';
/** How times are usually shown. */
export const SHOWN_TIME = 'MM月DD日 HH:mm';

/** Null when there is no time, or none that can be read. */
export function formatTime(time: ConfigType, pattern: string = DATE_TIME): string | null {
  const moment = dayjs(time || null);
  return moment.isValid() ? moment.format(pattern) : null;
}

export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** 65 gives "1:05". */
export const secondToTime = (seconds: number) => `${Math.trunc(seconds / 60)}:${twoDigits(Math.trunc(seconds % 60))}`;

/** 3725 gives "01:02:05". */
export function normalizeSeconds(seconds: number | string) {
  const whole = Math.trunc(Number(seconds)) || 0;
  return [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60].map(twoDigits).join(':');
}
