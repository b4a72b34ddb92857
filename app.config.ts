import 'tsx/cjs';
import { cpSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withDangerousMod,
  withMainApplication,
} from 'expo/config-plugins';
import { readBuildSettings, unencrypted } from './src/platform/buildSettings';

const ICON = './src/assets/appIcon.png';
const NAVY = '#0A0258';

const settings = readBuildSettings(process.env);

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
const withLinkQueries: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    mod.modResults.manifest.queries.push({
      intent: ['amapuri', 'androidamap', 'baidumap', 'tel'].map((scheme) => ({
        action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    });
    return mod;
  });

const SETTINGS = ['fontScale', 'fontWeightAdjustment', 'density', 'locale', 'layoutDirection', 'navigation'];

/** A change of the phone's settings ends the activity, and with it every open form, unless the manifest names it. */
const withLastingActivity: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const named = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...named, ...SETTINGS])].join('|');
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

/** Copies the HTTP client's settings into the project, and sets them before anything can use the client. */
const withHttpClient: ConfigPlugin = (config) => {
  const withSource = withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      cpSync(
        join(projectRoot, 'src/platform/http/HttpClient.kt'),
        join(platformProjectRoot, 'app/src/main/java/fleet/http/HttpClient.kt'),
      );
      return mod;
    },
  ]);
  return withMainApplication(withSource, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: '    fleet.http.setUpHttpClient(this)',
      tag: 'http-client',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '    //',
    }).contents;
    return mod;
  });
};

/** Fills in the push SDK's manifest when there is a key. react-native.config.js links it. */
const withPush: ConfigPlugin = (config) => {
  const appKey = settings.JPUSH_APP_KEY;
  if (!appKey) return config;
  if (!/^[\w-]+$/.test(appKey)) throw new Error('JPUSH_APP_KEY is not a key; see .env.example.');
  const placeholders = Object.entries({
    JPUSH_APPKEY: appKey,
    JPUSH_CHANNEL: 'developer-default',
    JPUSH_PKGNAME: settings.ANDROID_APP_BUNDLE_ID,
  }).map(([name, value]) => `${name}: "${value}"`);

  return withAppBuildGradle(config, (mod) => {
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
      'WRITE_EXTERNAL_STORAGE',
      'REQUEST_INSTALL_PACKAGES',
      ...(settings.JPUSH_APP_KEY ? ['POST_NOTIFICATIONS'] : []),
    ],
    // Packages ask for these, the last four of them the push SDK, and nothing in the app uses them.
    blockedPermissions: [
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'ACCESS_BACKGROUND_LOCATION',
      'READ_PHONE_STATE',
      'GET_TASKS',
      'QUERY_ALL_PACKAGES',
    ],
  },
  web: { output: 'single', lang: 'zh-CN' },
  plugins: [
    'expo-camera',
    'expo-image-picker',
    'expo-secure-store',
    'expo-video',
    ['expo-splash-screen', { image: ICON, imageWidth: 200, backgroundColor: NAVY }],
    ['expo-build-properties', { android: { usesCleartextTraffic: unencrypted(settings).length > 0, ...packaging } }],
  ],
  extra: { settings },
};

const plugins = [withHttpClient, withLightTheme, withLinkQueries, withLastingActivity, withPush];

export default plugins.reduce((extended, withMore) => withMore(extended), config);
