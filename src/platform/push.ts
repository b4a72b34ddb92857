import { DeviceEventEmitter, Platform } from 'react-native';
import { createEmitter, type Subscription } from './emitter';
import { findNativeModule } from './nativeModule';
import { ANDROID_13, requestPermissions } from './permissions';

export interface PushNotification {
  title?: string | null;
  content?: string | null;
  extras?: { msgType?: string | number; id?: string | number };
  /** "notificationArrived" when it came in; "notificationOpened" or "notificationDismissed" for a tap or a swipe. */
  notificationEventType: string;
}

/** The native module of `jpush-react-native`. */
interface PushModule {
  init(): void;
  setKeepLongConnInBackground(keep: boolean): void;
  getRegistrationID(answer: (id: string | { registerID?: string | null } | null) => void): void;
}

/** An APK built without `JPUSH_APP_KEY` has none: it has no registration id and receives nothing. */
const native = () => findNativeModule<PushModule>('JPushModule');

const registrations = createEmitter<string>();
let started = false;

/** The empty text while the phone has no id. Any call may wake the SDK, so none is made before `initPush`. */
export function getRegistrationId(): Promise<string> {
  const sdk = native();
  if (!sdk || !started) return Promise.resolve('');
  return new Promise((resolve) =>
    sdk.getRegistrationID((id) => resolve(typeof id === 'string' ? id : (id?.registerID ?? ''))),
  );
}

async function announceRegistration() {
  const id = await getRegistrationId();
  if (id) registrations.emit(id);
}

/** Starts the SDK, once. It reads the phone's identifiers, so the user must have accepted the privacy policy. */
export function initPush(): void {
  const sdk = native();
  if (!sdk || started) return;
  started = true;
  // The module has no event for a new id, but it connects once it has one.
  DeviceEventEmitter.addListener('ConnectEvent', announceRegistration);
  // Left alone it hangs up when the app leaves the screen, and no maker's channel would deliver in its place.
  sdk.setKeepLongConnInBackground(true);
  sdk.init();
  void announceRegistration();
}

/** Hears the phone's id when the SDK starts and whenever it connects. */
export const addRegistrationListener = registrations.listen;

/** Without this leave Android 13 and later show no notification. The app works on either way. */
export async function askToShowNotifications(): Promise<void> {
  if (native() && Number(Platform.Version) >= ANDROID_13) await requestPermissions(['notifications']).catch(() => []);
}

const listeners = new Set<(notification: PushNotification) => void>();
let unheardTap: PushNotification | undefined;

// A tap that brings the app up is reported at once, before anything is mounted that could listen.
DeviceEventEmitter.addListener('NotificationEvent', (notification: PushNotification) => {
  if (listeners.size === 0 && notification.notificationEventType === 'notificationOpened') unheardTap = notification;
  for (const listener of [...listeners]) listener(notification);
});

/** The listener first hears the last tap that nobody has heard. */
export function addNotificationListener(listener: (notification: PushNotification) => void): Subscription {
  listeners.add(listener);
  const tap = unheardTap;
  unheardTap = undefined;
  if (tap) listener(tap);
  return { remove: () => void listeners.delete(listener) };
}
