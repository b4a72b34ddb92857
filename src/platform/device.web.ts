import * as Device from 'expo-device';
import type { DeviceFacts } from './device';
import { settings } from './settings';

const ID_KEY = 'deviceUniqueId';

function readUniqueId(): string {
  const stored = localStorage.getItem(ID_KEY);
  if (stored) return stored;
  const id = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16).padStart(2, '0')).join(
    '',
  );
  try {
    localStorage.setItem(ID_KEY, id);
  } catch {
    // A browser without free storage gets a new one at each start.
  }
  return id;
}

export const device: DeviceFacts = {
  uniqueId: readUniqueId(),
  brand: Device.manufacturer ?? 'Web',
  model: Device.modelName ?? 'Browser',
  systemName: Device.osName ?? 'Web',
  systemVersion: Device.osVersion ?? '',
  appVersion: settings.ANDROID_APP_VERSION,
};

/** A page cannot learn the hardware address either; this is what Android reports in its place. */
export const getMacAddress = async (): Promise<string> => '02:00:00:00:00:00';
