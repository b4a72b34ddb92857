import { defineEndpoints } from '../../framework/feature';
import { versions } from './state';

export const versionEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const state = use(versions);

  none('/api/version/getSystemInfo', () => state.systemInfo, { public: true });
  none('/api/version/getCurrent', () => state.hotUpdateName);
  json('/api/version/appCodeSelect', () => [state.release]);
  json('/api/App/selectCheckAppUpdateVersion', () => ({ phoneAppVersionNewest: state.release.versionNum }));
  form('/api/App/selectPdaAppUpdate', () => state.release);
});
