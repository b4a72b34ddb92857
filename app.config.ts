import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
} from 'expo/config-plugins';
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

/** The app has one look. Some makers' phones darken a light theme by themselves unless it says no. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (mod) => {
    const theme = mod.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The native project has no AppTheme.');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: theme.$,
      name: 'android:forceDarkAllowed',
      value: 'false',
      targetApi: '29',
    });
    return mod;
  });

/** Fills in the push SDK's manifest and strikes out what it would ask for in vain. react-native.config.js links it. */
const withPush: ConfigPlugin<string> = (config, appKey) => {
  if (!/^[\w-]+$/.test(appKey)) throw new Error('JPUSH_APP_KEY is not a key; see .env.example.');
  const placeholders = Object.entries({
    JPUSH_APPKEY: appKey,
    JPUSH_CHANNEL: 'developer-default',
    JPUSH_PKGNAME: settings.ANDROID_APP_BUNDLE_ID,
  }).map(([name, value]) => `${name}: "${value}"`);

  const unneeded = ['ACCESS_BACKGROUND_LOCATION', 'READ_PHONE_STATE', 'GET_TASKS', 'QUERY_ALL_PACKAGES'];
  return withAppBuildGradle(AndroidConfig.Permissions.withBlockedPermissions(config, unneeded), (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: `        manifestPlaceholders.putAll([${placeholders.join(', ')}])`,
      tag: 'push',
      anchor: /defaultConfig \{/,
      offset: 1,
      comment: '        //',
    }).contents;
    return mod;
  });
};

/**
 * Drivers download the APK over mobile data, so it holds only the phones' libraries, compressed. For a debug build
 * `expo run:android` names the connected device's ABI instead, so the emulator gets its own.
 */
const packaging = { buildArchs: ['armeabi-v7a', 'arm64-v8a'], useLegacyPackaging: true };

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
      ...(settings.JPUSH_APP_KEY ? ['POST_NOTIFICATIONS'] : []),
    ],
  },
  web: { output: 'single', lang: 'zh-CN' },
  plugins: [
    'expo-camera',
    'expo-image-picker',
    'expo-secure-store',
    'expo-video',
    ['expo-splash-screen', { image: ICON, imageWidth: 200, backgroundColor: NAVY }],
    ['expo-build-properties', { android: { usesCleartextTraffic, ...packaging } }],
  ],
  extra: { settings },
};

const withoutPush = withLightTheme(withLinkQueries(config, ['amapuri', 'androidamap', 'baidumap', 'tel']));

export default settings.JPUSH_APP_KEY ? withPush(withoutPush, settings.JPUSH_APP_KEY) : withoutPush;
