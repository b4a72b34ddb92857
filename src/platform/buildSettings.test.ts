import { readFileSync } from 'node:fs';
import { readBuildSettings } from './buildSettings';

const example = readFileSync('.env.example', 'utf8');

test('.env.example documents exactly the settings that are read', () => {
  expect(example.match(/^\w+(?==)/gm)?.sort()).toEqual(Object.keys(readBuildSettings({})).sort());
});

test('addresses at the stand-in follow the base address', () => {
  expect(readBuildSettings({ APP_BASE_API: 'http://host:1/' })).toMatchObject({
    APP_BASE_API: 'http://host:1',
    CAPTCHA_BASE_API: 'http://host:1/password/api',
  });
});

test('a Production build names what it lacks and what travels in the clear, and takes no demo value or account', () => {
  const production = { APP_ENVIRONMENT: 'Production', DEV_LOGIN_PASSWORD: 'secret' };
  expect(() => readBuildSettings(production)).toThrow(/APP_BASE_API.*GATEWAY_SIGN_KEY.*AMAP_WEB_KEY/);

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const everything = Object.fromEntries(Object.keys(readBuildSettings({})).map((name) => [name, 'https://given']));
  expect(readBuildSettings({ ...everything, ...production, AMAP_WEB_SERVICE: '' })).toMatchObject({
    DEV_LOGIN_NAME: '',
    DEV_LOGIN_PASSWORD: '',
    AMAP_WEB_SERVICE: 'https://restapi.amap.com',
  });
  expect(warn).not.toHaveBeenCalled();

  readBuildSettings({ ...everything, ...production, APP_BASE_API: 'http://given' });
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('Not https: APP_BASE_API.'));
});
