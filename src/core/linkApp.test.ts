/*
 * Checks the exact address that `linkApp` opens for each map app, installed or not, with `Linking`
 * mocked so that nothing is launched.
 */
import { Linking } from 'react-native';
import { linkApp } from './linkApp';

jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();
const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);

// The `&` of the name must arrive as `%26`, or it would start a new parameter. The web link of
// gaode carries no name.
test.each([
  ['gaode', true, 'amapuri://route/plan/?sourceApplication=行舟app&dlat=31.2&dlon=121.5&dev=0&t=0&dname=A%26B'],
  ['gaode', false, 'https://uri.amap.com/navigation?to=121.5,31.2&mode=car'],
  [
    'baidu',
    true,
    'baidumap://map/direction?destination=latlng:31.2,121.5|name:A%26B&coord_type=bd09ll&mode=driving&src=andr.qel.vqapp',
  ],
  [
    'baidu',
    false,
    'https://api.map.baidu.com/direction?destination=latlng:31.2,121.5|name:A%26B&mode=driving&output=html&coord_type=bd09ll&src=webapp.qel.vqapp',
  ],
] as const)('%s, installed: %s', async (app, installed, url) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(installed);
  // One coordinate is a text and one a number, as callers may pass either.
  await linkApp('121.5', 31.2, app, 'A&B');
  expect(open.mock.calls).toEqual([[url]]);
});

test('a destination without coordinates opens nothing', async () => {
  // An empty text counts as 0, so this is the point 0, 0.
  await linkApp('', '0');
  expect(open).not.toHaveBeenCalled();
});
