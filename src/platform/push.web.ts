import { device } from './device';
import { createEmitter } from './emitter';
import { addPhoneControls } from './phone';
import type { PushNotification } from './push';
import { isProduction } from './settings';

declare module './phone' {
  interface PhoneControls {
    /** Delivers a push message: its arrival, or with `opened` the user's tap on it. */
    push(message: Omit<PushNotification, 'notificationEventType'> & { opened?: boolean }): void;
  }
}

const notifications = createEmitter<PushNotification>();

addPhoneControls({
  push: ({ opened, ...message }) =>
    notifications.emit({ ...message, notificationEventType: opened ? 'notificationOpened' : 'notificationArrived' }),
});

/** A browser has no push service to connect to. */
export function initPush(): void {}

/** A made-up id must never replace a driver's real binding, so Production has none. */
export const getRegistrationId = async (): Promise<string> => (isProduction ? '' : `web-${device.uniqueId}`);

/** The browser's id is there at once, and so never arrives later. */
export const addRegistrationListener = createEmitter<string>().listen;

export async function askToShowNotifications(): Promise<void> {}

export const addNotificationListener = notifications.listen;
