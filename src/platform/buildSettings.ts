// Runs at build time (app.config.ts) and in Jest. The app imports only the types, so no default below reaches a
// Production bundle. Keep it free of imports.

const DEMO_KEY = '0123456789abcdef0123456789abcdef';

interface Rule {
  /** The value outside Production when the variable is unset. */
  demo?: string;
  /** The value in every build when the variable is unset. A setting with a `demo` value and none of these is required. */
  always?: string;
  /** An address at the stand-in back end: when unset outside Production, this path under `APP_BASE_API`. */
  standInPath?: string;
  /** Emptied in every build but Develop. */
  developOnly?: boolean;
}

/** Every build value. `.env.example` says what each one means. */
const rules = {
  APP_ENVIRONMENT: { always: 'Develop' },
  APP_BASE_API: { standInPath: '' },
  LOCAL_TEST_API: { standInPath: '', always: '' },
  GATEWAY_SIGN_KEY: { demo: DEMO_KEY },
  SITE_CODE_KEY: { demo: DEMO_KEY.slice(0, 16) },
  CAPTCHA_BASE_API: { standInPath: '/password/api' },
  APP_DOWNLOAD_PAGE: { standInPath: '/zuvAva/index.html' },
  DEV_LOGIN_NAME: { always: '', developOnly: true },
  DEV_LOGIN_PASSWORD: { always: '', developOnly: true },

  ANDROID_APP_BUNDLE_ID: { demo: 'com.example.zuvava' },
  ANDROID_APP_VERSION: { demo: '1.0.0' },
  ANDROID_APP_BUILD_VERSION: { demo: '1' },
  SENTRY_DSN: { always: '' },
  JPUSH_APP_KEY: { always: '' },
  HOT_UPDATE_URL: { always: '' },
  HOT_UPDATE_CERTIFICATE: { always: '' },
  HOT_UPDATE_APP_ID: { always: '' },
  HOT_UPDATE_APP_KEY: { always: '' },
  HOT_UPDATE_NAME: { always: '' },

  AMAP_ANDROID_KEY: { demo: DEMO_KEY },
  AMAP_IOS_KEY: { always: '' },
  AMAP_WEB_KEY: { demo: DEMO_KEY },
  AMAP_WEB_SERVICE: { standInPath: '', always: 'https://restapi.amap.com' },
  AMAP_JS_KEY: { demo: DEMO_KEY },
  AMAP_JS_HOST: { standInPath: '', always: 'https://webapi.amap.com' },

  UREA_MARKER_HY: { demo: 'hy.urea.example', always: '' },
  UREA_MARKER_BM: { demo: 'bm.urea.example', always: '' },
  GALLERY_UPLOAD_SITES: { always: '' },

  FRAUD_HOTLINE: { demo: '13800000110' },
  AUDIT_MAILBOX: { demo: 'audit@example.com' },
  HAZARD_REPORT_FILE_ID: { demo: 'hazard-report' },
  VIOLATION_EXAMPLE_FILE_ID: { demo: 'violation-example' },
  ICP_FILING_NUMBER: { demo: '沪ICP备00000000号-1A' },
  ICP_REGISTRY_PAGE: { demo: 'https://icp.example.com/' },
  OWNERSHIP_NOTICE: { demo: '本应用归澜驰车队所有' },
} satisfies Record<string, Rule>;

export type Settings = Readonly<Record<keyof typeof rules, string>>;

/** The names of the services that the app calls without encryption. */
export const unencrypted = (settings: Settings) =>
  (['APP_BASE_API', 'CAPTCHA_BASE_API'] as const).filter((name) => !settings[name].startsWith('https:'));

/**
 * Reads the settings from the build's environment variables. Addresses at the stand-in stay relative ("/password/api") while
 * `APP_BASE_API` is unset; the app completes them when it starts. A Production build is told of addresses without https.
 *
 * @throws when a Production build lacks a required value.
 */
export function readBuildSettings(env: Record<string, string | undefined>): Settings {
  const environment = env.APP_ENVIRONMENT || rules.APP_ENVIRONMENT.always;
  const baseApi = (env.APP_BASE_API ?? '').replace(/\/+$/, '');

  const read = (name: string, rule: Rule): string | undefined => {
    if (rule.developOnly && environment !== 'Develop') return '';
    const given = name === 'APP_BASE_API' ? baseApi : env[name];
    if (given) return given;
    if (environment === 'Production') return rule.always;
    return rule.standInPath === undefined ? (rule.demo ?? rule.always) : baseApi + rule.standInPath;
  };

  const entries = Object.entries<Rule>(rules).map(([name, rule]) => [name, read(name, rule)]);
  const missing = entries.filter(([, value]) => value === undefined).map(([name]) => name);
  if (missing.length > 0) throw new Error(`A Production build needs ${missing.join(', ')}; see .env.example.`);

  const settings: Settings = Object.fromEntries(entries);
  const inTheClear = environment === 'Production' ? unencrypted(settings) : [];
  if (inTheClear.length > 0) {
    console.warn(`Not https: ${inTheClear.join(', ')}. Passwords, tokens and wages will travel in the clear.`);
  }
  return settings;
}
