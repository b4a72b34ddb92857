/*
 * Reads the settings from the Expo config as it loads, and puts `standInOrigin` before the listed
 * addresses that are empty or start with a slash.
 */
import Constants from 'expo-constants';
import type { Settings } from './buildSettings';
import { standInOrigin } from './standInOrigin';

const built: Settings = Constants.expoConfig?.extra?.settings;

/**
 * '/api' becomes the origin followed by '/api'; an address with its own scheme passes unchanged.
 */
const absolute = (address: string) => (address === '' || address.startsWith('/') ? standInOrigin + address : address);

/** The values of this build, under the names of `.env.example`. */
export const settings: Settings = {
  ...built,
  APP_BASE_API: absolute(built.APP_BASE_API),
  LOCAL_TEST_API: absolute(built.LOCAL_TEST_API),
  CAPTCHA_BASE_API: absolute(built.CAPTCHA_BASE_API),
  APP_DOWNLOAD_PAGE: absolute(built.APP_DOWNLOAD_PAGE),
  AMAP_WEB_SERVICE: absolute(built.AMAP_WEB_SERVICE),
  AMAP_JS_HOST: absolute(built.AMAP_JS_HOST),
};

export const isProduction = settings.APP_ENVIRONMENT === 'Production';
