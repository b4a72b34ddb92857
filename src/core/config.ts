import { device } from '@/platform/device';
import { settings } from '@/platform/settings';
import { APP_ENVIRONMENT_ENUM } from './enums';
import { productionHostEntries, testHostEntry } from './http/hostTable';

/** A build in none of the four named environments talks to the local test server alone. */
export const isNamedEnvironment = Object.keys(APP_ENVIRONMENT_ENUM).includes(settings.APP_ENVIRONMENT);

export const testHost = testHostEntry(settings.LOCAL_TEST_API);
export const productionHosts = productionHostEntries(settings.APP_BASE_API);

export const appConfig = {
  uid: device.uniqueId,
  version: device.appVersion,
  xAppid: 'radOrozurAdu',
  mapKey: { ios: settings.AMAP_IOS_KEY, android: settings.AMAP_ANDROID_KEY, web: settings.AMAP_WEB_KEY },
  hosts: [testHost, ...productionHosts],
} as const;
