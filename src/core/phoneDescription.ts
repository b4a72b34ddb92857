import { device, getMacAddress } from '@/platform/device';

/** The phone as the device records and the version check describe it to the server. */
export const describePhone = async () => ({
  phoneModel: `${device.brand} ${device.model}`,
  phoneSystem: `${device.systemName} ${device.systemVersion}`,
  phoneMac: await getMacAddress(),
  phoneAppVersion: device.appVersion,
  phoneDeviceNo: device.uniqueId,
  appName: 'zuvAva',
});

export type PhoneDescription = Awaited<ReturnType<typeof describePhone>>;
