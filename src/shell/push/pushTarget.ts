import type { RouteArgs } from '@/core/navigation/types';
import type { PushNotification } from '@/platform/push';

export interface ScreenTarget {
  open: RouteArgs;
  /** Closes what is open first. Any other opens whatever the user is doing, and leaves all beneath it as it is. */
  fromHome?: boolean;
}

export type PushTarget = ScreenTarget | { notice: string };

export const isDismissal = (eventType: string) => eventType === 'notificationDismissed';

/** What a push message leads to, if anything. Types 0, 1 and 6 match as numbers; the notice's "5" only as text. */
export function pushTarget({
  title,
  content,
  extras,
  notificationEventType,
}: PushNotification): PushTarget | undefined {
  if (!extras || isDismissal(notificationEventType)) return undefined;
  const opened = notificationEventType === 'notificationOpened';
  const type = Number(extras.msgType);

  if (opened && title?.includes('违章提示')) return { open: ['ViolationQuery'] };
  if (type === 0 && extras.id) return { open: ['DriverConfitmDetail', { id: extras.id }] };
  if (opened && (type === 1 || type === 6)) return { open: ['NewMineTask'], fromHome: true };
  return extras.msgType === '5' ? { notice: content ?? '' } : undefined;
}
