/*
 * Answers version queries from one shared release, and serves the package and a page that links to
 * it. Those two and the system info are marked public.
 */
import { Answer } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { versions } from './state';

const APK_SIZE = 512 * 1024;
/**
 * The length must equal the size of the body sent below, so both use APK_SIZE.
 */
const APK_HEADERS = { 'content-type': 'application/vnd.android.package-archive', 'content-length': String(APK_SIZE) };

export const versionEndpoints = defineEndpoints(({ json, form, none, get, use }) => {
  const state = use(versions);

  none('/api/version/getSystemInfo', () => state.systemInfo, { public: true });
  none('/api/version/getCurrent', () => state.hotUpdateName);
  json('/api/version/appCodeSelect', () => [state.release]);
  json('/api/App/selectCheckAppUpdateVersion', () => ({ phoneAppVersionNewest: state.release.versionNum }));
  form('/api/App/selectPdaAppUpdate', () => state.release);
  // The route takes its path once, at setup; a later change of attachAddress would alter the links
  // but not this route.
  get(state.release.attachAddress, () => new Answer(new Uint8Array(APK_SIZE), 200, APK_HEADERS), { public: true });
  get(
    '/zuvAva/index.html',
    () =>
      new Answer(`<a href="${state.release.attachAddress}">下载司机端</a>`, 200, {
        'content-type': 'text/html; charset=utf-8',
      }),
    { public: true },
  );
});
