/*
 * Generates the Android project in a scratch folder and tests statements about the resulting files
 * and the packages to be linked. `checkProject` prepares the folder, `findings` pairs each
 * statement with its outcome, and the false ones are joined into one error. This happens twice,
 * because the push key decides which packages, settings and permissions belong in the project.
 */
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { type Env, Failure, run } from './run';

const PUSH_KEY = 'd'.repeat(24);
const PUSH_PACKAGES = ['jpush-react-native', 'jcore-react-native'];
/**
 * Each must appear in the manifest with a removal marker. Mere absence would not do, as a
 * library's manifest could bring the permission in when they are merged.
 */
const BLOCKED = [
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'ACCESS_BACKGROUND_LOCATION',
  'READ_PHONE_STATE',
  'GET_TASKS',
  'QUERY_ALL_PACKAGES',
];
/** A change of any of these would otherwise end the activity, with every open form. */
const OUTLIVED = ['fontScale', 'density', 'locale', 'layoutDirection', 'screenSize', 'uiMode'];

/** The packages that Gradle would link, by the command that it runs. */
function linkedPackages(cwd: string, env: Env) {
  // This reads the scratch folder's `react-native.config.js`, which unlinks the push packages when
  // there is no key.
  const command = ['node_modules/expo/bin/autolinking', 'react-native-config', '--platform', 'android', '--json'];
  // Node leaves out variables whose value is undefined, so an undefined key here also hides one
  // set in the shell.
  const output = execFileSync(process.execPath, command, { cwd, env: { ...process.env, ...env }, encoding: 'utf8' });
  return Object.keys(JSON.parse(output).dependencies);
}

/** Each statement about the generated project, and whether it holds. */
function findings(cwd: string, env: Env): [string, boolean][] {
  const read = (file: string) => readFileSync(join(cwd, 'android', file), 'utf8');
  const properties = read('gradle.properties').split(/\r?\n/);
  const gradle = read('app/build.gradle');
  const styles = read('app/src/main/res/values/styles.xml');
  const manifest = read('app/src/main/AndroidManifest.xml');
  // Kotlin sources lie in folders named after the package: `a.b.c` becomes `a/b/c`.
  const application = read(`app/src/main/java/${env.ANDROID_APP_BUNDLE_ID?.replaceAll('.', '/')}/MainApplication.kt`);
  // Split into whole names, so that a longer name cannot pass for a shorter one. Without the
  // attribute the list is empty and the statement fails.
  const changes = /configChanges="([^"]*)"/.exec(manifest)?.[1]?.split('|') ?? [];
  const linked = linkedPackages(cwd, env);

  // These hold with and without the key. Statements are worded to follow "the native project", as
  // the error puts them there. The HTTP client's pattern allows nothing but line comments between
  // `super.onCreate()` and the call, so any code put between them fails.
  const always: [string, boolean][] = [
    ['links the position package', linked.includes('@react-native-community/geolocation')],
    ['asks for the position', manifest.includes('ACCESS_FINE_LOCATION"/>')],
    ['blocks needless permissions', BLOCKED.every((name) => manifest.includes(`.${name}" tools:node="remove"`))],
    ['leaves photos to the system picker', !manifest.includes('READ_MEDIA')],
    ['keeps its activity when a setting changes', OUTLIVED.every((name) => changes.includes(name))],
    [
      'sets up the HTTP client before all else',
      /super\.onCreate\(\)\s+(\/\/.*\s+)*fleet\.http\.setUpHttpClient\(this\)/.test(application),
    ],
    ['holds the code for that', existsSync(join(cwd, 'android/app/src/main/java/fleet/http/HttpClient.kt'))],
    ['holds the two ARM ABIs', properties.includes('reactNativeArchitectures=armeabi-v7a,arm64-v8a')],
    ['compresses its libraries', properties.includes('expo.useLegacyPackaging=true')],
    ['has a light theme', styles.includes('name="AppTheme" parent="Theme.AppCompat.Light.NoActionBar"')],
    ['is never darkened', /forceDarkAllowed"[^>]*>false</.test(styles)],
  ];
  if (!env.JPUSH_APP_KEY) {
    // Without a key, both the linked packages and the generated text must be free of push.
    return [
      ...always,
      ['links no push package', !PUSH_PACKAGES.some((name) => linked.includes(name))],
      ['has no push settings', !/JPUSH|POST_NOTIFICATIONS/.test(gradle + manifest)],
    ];
  }
  // With a key, the build file must carry that very key and package name, and any channel that is
  // not blank.
  return [
    ...always,
    ['links the push packages', PUSH_PACKAGES.every((name) => linked.includes(name))],
    ['gives the push key', gradle.includes(`JPUSH_APPKEY: "${env.JPUSH_APP_KEY}"`)],
    ['gives a push channel', /JPUSH_CHANNEL: "[^"]+"/.test(gradle)],
    ['gives the package name', gradle.includes(`JPUSH_PKGNAME: "${env.ANDROID_APP_BUNDLE_ID}"`)],
    ['asks to show notifications', manifest.includes('POST_NOTIFICATIONS"/>')],
  ];
}

async function checkProject(title: string, env: Env) {
  const cwd = mkdtempSync(join(tmpdir(), 'fleet-driver-app-'));
  try {
    // The configuration is copied, since generating the project writes into its folder and must
    // leave the working copy alone.
    for (const file of ['package.json', 'tsconfig.json', 'app.config.ts', 'react-native.config.js']) {
      cpSync(file, join(cwd, file));
    }
    // Linked instead of copied, to spare the time and space. A junction needs no special rights on
    // Windows; other systems ignore the type.
    for (const folder of ['node_modules', 'src']) symlinkSync(resolve(folder), join(cwd, folder), 'junction');
    await run('expo', ['prebuild', '--platform', 'android', '--no-install'], { cwd, env, quiet: true });
    // Collects every false statement before failing, so that one run reports them together.
    const untrue = findings(cwd, env).flatMap(([statement, holds]) => (holds ? [] : [statement]));
    if (untrue.length > 0) throw new Failure(`It is not true that the native project ${title} ${untrue.join(', ')}.`);
  } finally {
    // Runs after a failure too. Removing the folder deletes the links, not the folders they point
    // to.
    rmSync(cwd, { recursive: true, force: true });
  }
}

/** Generates the Android project in a scratch folder, with the push key and without, and reads what Gradle would get. */
export async function checkNativeProject(settings: Env) {
  // The explicit undefined overrides a key among the given settings; leaving it out would let that
  // key through.
  await checkProject('without a push key', { ...settings, JPUSH_APP_KEY: undefined });
  await checkProject('with a push key', { ...settings, JPUSH_APP_KEY: PUSH_KEY });
}
