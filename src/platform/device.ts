import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { settings } from './settings';

export interface DeviceFacts {
  uniqueId: string;
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  appVersion: string;
}

export const device: DeviceFacts = {
  uniqueId: Application.getAndroidId(),
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  // `Device.osName` is a build fingerprint on many phones.
  systemName: 'Android',
  systemVersion: Device.osVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? settings.ANDROID_APP_VERSION,
};

/** Android keeps the hardware address from apps and gives every one of them this constant. */
export const getMacAddress = async (): Promise<string> => '02:00:00:00:00:00';
