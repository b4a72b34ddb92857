/*
 * Checks the address chosen from an answer, the error messages and the grouping of batches, with
 * fetch replaced by canned answers.
 */
import { GeocoderUtils } from './GeocoderUtils';

/**
 * Builds a new Response for each call, since a body can be read only once and a batch fetches
 * several times.
 */
const answer = (body: object, status = 200) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(body), { status }));

// Failures are logged before they are rethrown, which would otherwise clutter the test output.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

const addressComponent = {
  province: '上海市',
  city: [],
  district: '青浦区',
  streetNumber: { street: '华徐公路', number: '1号' },
};

test.each([
  [{ formatted_address: '沪宁高速', addressComponent }, '沪宁高速'],
  [{ formatted_address: [], addressComponent }, '上海市青浦区华徐公路1号'],
  [undefined, undefined],
])('the address of %j', async (regeocode, fullAddress) => {
  answer({ status: '1', regeocode });
  expect((await GeocoderUtils.getSimpleAddress(121, 31))?.fullAddress).toBe(fullAddress);
});

test.each([
  [0, { status: '1' }, 200, '经纬度参数不能为空'],
  [121, {}, 502, '网络请求失败: 502'],
  [121, { status: '0' }, 200, '高德地图API错误: 未知错误'],
])('fails at longitude %d with %j, %d', async (longitude, body, status, message) => {
  answer(body, status);
  await expect(GeocoderUtils.getSimpleAddress(longitude, 31)).rejects.toThrow(message);
});

test('a batch goes in groups of twenty', async () => {
  const fetch = answer({ status: '1', regeocodes: [] });
  const results = await GeocoderUtils.batchReverseGeocode(Array(45).fill({ longitude: 121, latitude: 31 }));
  expect(results).toHaveLength(45);
  // The positions are joined by a bar, encoded as %7C, so the number of pieces is the number of
  // positions in a call.
  expect(fetch.mock.calls.map(([url]) => String(url).split('%7C').length)).toEqual([20, 20, 5]);
});
