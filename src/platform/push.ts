import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { Subscription } from './emitter';

export interface PushNotification {
  title?: string;
  content?: string;
  extras?: { msgType?: string | number; id?: string | number };
  /** "notificationOpened" when the user tapped it, "notificationArrived" when it came in. */
  notificationEventType: string;
}

interface PushModule {
  init(): void;
  getRegistrationID(answer: (id: string | { registerID?: string } | null) => void): void;
}

/** An APK built without the push SDK has no registration id and receives nothing. */
const native = (): PushModule | undefined => NativeModules.JPushModule ?? undefined;

export function initPush(): void {
  native()?.init();
}

/** The empty text while the phone has no id. */
export function getRegistrationId(): Promise<string> {
  const sdk = native();
  if (!sdk) return Promise.resolve('');
  return new Promise((resolve) =>
    sdk.getRegistrationID((id) => resolve(typeof id === 'string' ? id : (id?.registerID ?? ''))),
  );
}

export const addNotificationListener = (listener: (notification: PushNotification) => void): Subscription =>
  DeviceEventEmitter.addListener('NotificationEvent', listener);
