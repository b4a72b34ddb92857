import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';
import { readBuildSettings } from './src/platform/buildSettings';

const ICON = './src/assets/appIcon.png';
const NAVY = '#0A0258';

const settings = readBuildSettings(process.env);

const usesCleartextTraffic = [settings.APP_BASE_API, settings.CAPTCHA_BASE_API].some(
  (address) => !address.startsWith('https:'),
);

/** Updates are code, so the app takes none unless it can check their signature. */
function hotUpdates(): ExpoConfig['updates'] {
  if (!settings.HOT_UPDATE_URL) return { enabled: false };
  if (!settings.HOT_UPDATE_CERTIFICATE)
    throw new Error('HOT_UPDATE_URL needs HOT_UPDATE_CERTIFICATE; see .env.example.');
  return {
    url: settings.HOT_UPDATE_URL,
    checkAutomatically: 'NEVER',
    codeSigningCertificate: settings.HOT_UPDATE_CERTIFICATE,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    requestHeaders: { 'x-app-id': settings.HOT_UPDATE_APP_ID, 'x-app-key': settings.HOT_UPDATE_APP_KEY },
  };
}

/** Since Android 11 an app sees only the other apps whose links it declares. */
const withLinkQueries: ConfigPlugin<string[]> = (config, schemes) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest.queries.push({
      intent: schemes.map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    });
    return mod;
  });

const config: ExpoConfig = {
  name: settings.APP_ENVIRONMENT === 'Develop' ? '车队司机开发' : '车队司机',
  slug: 'fleet-driver-app',
  version: settings.ANDROID_APP_VERSION,
  runtimeVersion: { policy: 'appVersion' },
  platforms: ['android', 'web'],
  icon: ICON,
  orientation: 'portrait',
  updates: hotUpdates(),
  android: {
    package: settings.ANDROID_APP_BUNDLE_ID,
    versionCode: Number(settings.ANDROID_APP_BUILD_VERSION),
    adaptiveIcon: { foregroundImage: ICON, backgroundColor: NAVY },
    allowBackup: false,
    permissions: [
      'CAMERA',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'WRITE_EXTERNAL_STORAGE',
      'REQUEST_INSTALL_PACKAGES',
    ],
  },
  web: { output: 'single', lang: 'zh-CN' },
  plugins: [
    'expo-camera',
    'expo-image-picker',
    'expo-location',
    'expo-secure-store',
    'expo-video',
    ['expo-splash-screen', { image: ICON, imageWidth: 200, backgroundColor: NAVY }],
    ['expo-build-properties', { android: { usesCleartextTraffic } }],
  ],
  extra: { settings },
};

export default withLinkQueries(config, ['amapuri', 'androidamap', 'baidumap', 'tel']);
