/*
 * Asks the AMap web service for the addresses of positions. Every lookup goes through ask, which
 * builds the query, limits the time and turns a bad answer into an error; formatResult and
 * summariseAddress then shape what came back. The public operations are wrapped by logged, so a
 * failure is written to the console and still reaches the caller as a rejection.
 */
import { appConfig } from '@/core/config';
import type { LatLng } from '@/platform/navi/types';
import { settings } from '@/platform/settings';
import { CALL_LIMIT_MS, withTimeLimit } from '@/platform/timeLimit';
import { formatResult, type GeocodeResult, summariseAddress } from './address';

const BATCH_SIZE = 20;

interface Options {
  city?: string;
  radius?: number;
  extensions?: string;
  batch?: string;
  roadlevel?: string;
}

interface RegeoAnswer {
  status?: string;
  info?: string;
  regeocode?: unknown;
  regeocodes?: unknown[];
}

/**
 * Takes one "longitude,latitude" pair, or several joined by a bar when batch is 'true'. The
 * defaults fill in options that are missing or undefined.
 */
async function ask(location: string, options: Options = {}): Promise<RegeoAnswer> {
  const { city = '全国', radius = 1000, extensions = 'base', batch = 'false', roadlevel = '0' } = options;
  const fields = { key: appConfig.mapKey.web, location, city, radius, extensions, batch, roadlevel, output: 'json' };
  // Each value is encoded, as the commas and bars of the location and the Chinese default city
  // cannot go into the query raw.
  const query = Object.entries(fields).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  const answer = await withTimeLimit<RegeoAnswer>(CALL_LIMIT_MS, async (signal) => {
    const response = await fetch(`${settings.AMAP_WEB_SERVICE}/v3/geocode/regeo?${query.join('&')}`, {
      headers: { 'Content-Type': 'application/json' },
      signal,
    });
    // fetch resolves for HTTP errors too, so the status has to be checked before the body is read.
    if (!response.ok) throw new Error(`网络请求失败: ${response.status}`);
    return response.json();
  });
  // The service reports its own failures inside an otherwise successful response, where any status
  // but the string '1' counts as one.
  if (answer.status !== '1') throw new Error(`高德地图API错误: ${answer.info || '未知错误'}`);
  return answer;
}

/**
 * Wraps an operation without changing its arguments or result. Wrapped operations that call each
 * other log once per layer: a failed getSimpleAddress warns under the prefix of reverseGeocode and
 * then under its own.
 */
const logged =
  <Args extends unknown[], Result>(prefix: string, operation: (...args: Args) => Promise<Result>) =>
  (...args: Args) =>
    operation(...args).catch((error) => {
      console.warn(prefix, error);
      throw error;
    });

const reverseGeocode = logged('逆地理编码失败:', async (longitude?: number, latitude?: number, options?: Options) => {
  // A coordinate of 0 is refused like a missing one.
  if (!longitude || !latitude) throw new Error('经纬度参数不能为空');
  // Longitude comes first in the query, the reverse of the usual spoken order.
  return formatResult((await ask(`${longitude},${latitude}`, options)).regeocode);
});

/** Turns positions into addresses. It talks to the map web service directly: no app headers, no toast on failure. */
export const GeocoderUtils = {
  reverseGeocode,
  testAddressConcatenation: summariseAddress,

  getSimpleAddress: logged('获取简化地址失败:', async (longitude?: number, latitude?: number, options?: Options) =>
    summariseAddress(await reverseGeocode(longitude, latitude, options)),
  ),

  getCurrentLocationAddress: logged('获取当前位置地址失败:', async (location?: Partial<LatLng>, options?: Options) => {
    if (!location?.longitude || !location.latitude) throw new Error('位置信息不完整');
    return reverseGeocode(location.longitude, location.latitude, options);
  }),

  batchReverseGeocode: logged('批量逆地理编码失败:', async (positions: readonly LatLng[], options?: Options) => {
    if (positions.length === 0) throw new Error('位置数组不能为空');
    const results: (GeocodeResult | undefined)[] = [];
    // With 45 positions the groups start at 0, 20 and 40 and hold 20, 20 and 5.
    for (let start = 0; start < positions.length; start += BATCH_SIZE) {
      const group = positions.slice(start, start + BATCH_SIZE);
      const location = group.map(({ longitude, latitude }) => `${longitude},${latitude}`).join('|');
      // batch is set after the spread, so the caller's options cannot turn it off.
      const { regeocodes } = await ask(location, { ...options, batch: 'true' });
      // Runs over the group and not over the answer: a short or absent list yields undefined for
      // the missing positions instead of shifting the later ones.
      results.push(...group.map((_, index) => formatResult(regeocodes?.[index])));
    }
    return results;
  }),
};
