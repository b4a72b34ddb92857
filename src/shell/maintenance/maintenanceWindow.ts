import type { SystemInfo } from '@/core/api/versions';
import { formatTime } from '@/core/helpers/time';
import { isObject, parseJson } from '@/core/json';

/** A span in which the app must not be used. Its JSON form is what storage holds. */
export interface MaintenanceWindow {
  start: Date | null;
  end: Date | null;
  systemWarning: string;
}

const MAX_TIMER = 604_800_000;

const validOrNull = (date: Date) => (Number.isNaN(date.getTime()) ? null : date);

/** Reads "YYYY-MM-DD HH:mm:ss" in the phone's time zone. */
function toLocalDate(text: string): Date | null {
  const parts = /^(\d+)-(\d+)-(\d+) (\d+):(\d+):(\d+)/.exec(text)?.slice(1).map(Number);
  if (!parts) return null;
  const [year = 0, month = 0, day, hours, minutes, seconds] = parts;
  return validOrNull(new Date(year, month - 1, day, hours, minutes, seconds));
}

export function announcedWindow(info: SystemInfo | null | undefined): MaintenanceWindow | undefined {
  if (!info?.startDisableTime || !info.endDisableTime) return undefined;
  return {
    start: toLocalDate(info.startDisableTime),
    end: toLocalDate(info.endDisableTime),
    systemWarning: info.textContent ?? '',
  };
}

export function parseStoredWindow(text: string): MaintenanceWindow | undefined {
  const stored = parseJson(text);
  if (!isObject(stored)) return undefined;
  const toDate = (time: unknown) => (typeof time === 'string' ? validOrNull(new Date(time)) : null);
  return { start: toDate(stored.start), end: toDate(stored.end), systemWarning: String(stored.systemWarning ?? '') };
}

/** Both ends count as inside. */
export function isInMaintenanceWindow(window: MaintenanceWindow | undefined, now: number): boolean {
  if (!window?.start || !window.end) return false;
  return window.start.getTime() <= now && now <= window.end.getTime();
}

/** Milliseconds until the window has to be looked at again; nothing when it never has to. */
export function delayToNextBoundary(window: MaintenanceWindow | undefined, now: number): number | undefined {
  if (!window?.start || !window.end) return undefined;
  const boundary = (now < window.start.getTime() ? window.start : window.end).getTime();
  // At the very end the window still holds, and is over a millisecond later.
  return now > boundary ? undefined : Math.min(Math.max(boundary - now, 1), MAX_TIMER);
}

export const formatMaintenanceTime = (time: Date | null) => formatTime(time, 'YYYY年M月D日 HH:mm') ?? '';
