/*
 * Decides, without side effects, which counters an audience may load and whether a pay alert is
 * due. Callers pass in permissions, stored day and present time.
 */
import dayjs, { type Dayjs } from 'dayjs';
import type { PayNotice } from '@/features/records/wages/types';

export type Audience = 'internalDriver' | 'externalDriver' | 'service';

/** In the order in which they are asked for. */
const COUNTERS = [
  ['fuelConfirm', 'internalDriver', '/app/costConfirm'],
  ['violations', 'internalDriver', '/app/violationQuery'],
  ['taskTab', 'internalDriver', undefined],
  ['upkeepTasks', 'service', '/app/MaintenanceTask'],
  ['batchRepairs', 'service', '/app/BatchMaintenance'],
  ['rejectedMaintenance', 'service', '/app/maintenance'],
  ['rejectedGreasing', 'service', '/app/beatButter'],
  ['deviceRepairs', 'internalDriver', undefined],
] as const;

export type Counter = (typeof COUNTERS)[number][0];

/**
 * A counter without a path needs no permission: an internal driver with an empty list still gets
 * `taskTab` and `deviceRepairs`.
 */
export const countersOf = (audience: Audience, permissions: readonly string[]): Counter[] =>
  COUNTERS.filter(([, whose, path]) => whose === audience && (!path || permissions.includes(path))).map(
    ([name]) => name,
  );

/** `lastRaised` is the day on which the alert was last raised. */
export function isPayNoticeDue({ importTime, actSalary }: PayNotice, lastRaised: string | null, now: Dayjs): boolean {
  if (!importTime || !actSalary) return false;
  const imported = dayjs(importTime);
  // Comparing with the start of the day lets an import later on that same day count as new.
  // Without a stored day neither time is compared.
  return !lastRaised || (imported.isAfter(dayjs(lastRaised).startOf('day')) && now.isAfter(imported));
}
