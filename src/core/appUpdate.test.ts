/*
 * Checks the version comparison by itself, then the whole update check with both server requests
 * mocked. Each later row of the second table departs in one respect from its first row, the only
 * one that yields an offer.
 */
import { appCodeSelect, selectCheckAppUpdateVersion } from './api/versions';
import { checkAppUpdate, isNewerVersion } from './appUpdate';

jest.mock('./api/versions');
jest.mock('@/platform/settings', () => ({ ...jest.requireActual('@/platform/settings'), isProduction: true }));

test.each([
  ['1.2.10', '1.2.9', true],
  ['2.0', '1.10.2', true],
  ['1.2.0.1', '1.2', true],
  ['1.2.9', '1.2.10', false],
  ['1.2.0', '1.2', false],
  ['1.2', '1.2.1', false],
  ['next', '1.0.0', false],
  ['1.0.0', '', false],
])('%s is newer than "%s": %s', (candidate, installed, newer) => {
  expect(isNewerVersion(candidate, installed)).toBe(newer);
});

test.each([
  { token: 't', code: 1, newest: '1.1.0', releases: ['1.1.0'], hasUpdate: true },
  { token: null, code: 1, newest: '1.1.0', releases: ['1.1.0'], hasUpdate: false },
  { token: 't', code: 0, newest: '1.1.0', releases: ['1.1.0'], hasUpdate: false },
  { token: 't', code: 1, newest: '1.0.0', releases: ['1.1.0'], hasUpdate: false },
  { token: 't', code: 1, newest: '1.1.0', releases: ['1.0.0', '1.1.0'], hasUpdate: false },
  { token: 't', code: 1, newest: '1.1.0', releases: [], hasUpdate: false },
  { token: 't', code: 1, newest: '1.1.0', releases: ['1.1.0'], address: 'http://files/a.apk', hasUpdate: false },
  { token: 't', code: 1, newest: '1.1.0', releases: ['1.1.0'], address: undefined, hasUpdate: false },
])('with 1.0.0 installed in Production: %j', async (row) => {
  // The default address comes first, so a row's own key replaces it even when its value is
  // undefined; that is how the last row gets a release without an address.
  const { token, code, newest, releases, address, hasUpdate } = { address: 'https://files/a.apk', ...row };
  const data = releases.map((versionNum) => ({ versionNum, attachAddress: address }));
  jest.mocked(selectCheckAppUpdateVersion).mockResolvedValue({ code, data: { phoneAppVersionNewest: newest } });
  jest.mocked(appCodeSelect).mockResolvedValue({ code: 1, data });
  expect(await checkAppUpdate({ userData: null, token })).toMatchObject({ hasUpdate });
});
