/*
 * Tells whether a phone is near enough to a site to clock in, which way of clocking the site
 * wants, and what to draw on the map. Both position routes rest on checkFence, so they judge
 * alike. siteCodeState decides the answers on QR codes and also which site codes the demo page
 * lists, the latter worked out whenever that list is asked for.
 */
import { createCipheriv } from 'node:crypto';
import type { FenceCheckResult, FenceQuery, PunchModeQuery } from '@/features/clockin/drawer/types';
import { readBuildSettings } from '../../../src/platform/buildSettings';
import { demoCodes } from '../../demo/demoCodes';
import { allSites, centres, metresBetween, type Site } from '../../fleet/sites';
import { refuse } from '../../framework/answers';
import { defineEnum, yesNo } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';

const FENCE_METRES = 500;
const reminderIcon = defineEnum(79100, { SUCCESS_ICON: '范围内', FAIL_ICON: '范围外' });

/** The sites that display a QR code, and whether they insist on it. All others go by position alone. */
export const siteCodeState = defineState(
  () =>
    new Map<string, 'forced' | 'optional'>([
      [centres.suzhou.code, 'optional'],
      [centres.hefei.code, 'forced'],
    ]),
);

/** The text of the QR code that a site displays at that time. */
export function siteCode({ name }: Site, createTime: string) {
  // The one setting serves as both key and initialisation vector. AES-128-CBC takes 16 bytes for
  // each, and createCipheriv throws on any other length.
  const key = readBuildSettings(process.env).SITE_CODE_KEY;
  const cipher = createCipheriv('aes-128-cbc', key, key);
  return cipher.update(JSON.stringify({ siteName: name, createTime }), 'utf8', 'hex') + cipher.final('hex');
}

const siteByCode = (code: unknown) => allSites.find((site) => site.code === code) ?? refuse('站点不存在');

/**
 * Four corners around the site, in order from south-west through south-east and north-east to
 * north-west, so that joining them gives an outline that does not cross itself. Offsets are
 * thousandths of a degree: at longitude 121 the first corner lies at 120.997.
 */
const yardOf = ({ longitude, latitude }: Site) =>
  [
    [-3, -1.5],
    [2.5, -2],
    [3, 1.5],
    [-2, 2],
  ].map(([east = 0, north = 0]) => ({ longitude: longitude + east / 1000, latitude: latitude + north / 1000 }));

function checkFence({ locationCode, ...phone }: FenceQuery): FenceCheckResult {
  const distance = metresBetween(siteByCode(locationCode), phone);
  // The limit itself counts as inside. At 740 m the message says that 240 m remain.
  const inside = distance <= FENCE_METRES;
  return {
    reminderIconEnum: inside ? reminderIcon.SUCCESS_ICON : reminderIcon.FAIL_ICON,
    message: inside ? '您已进入打卡范围' : `距离打卡范围还有${distance - FENCE_METRES}米`,
    carLongitude: phone.longitude + 0.0015,
    carLatitude: phone.latitude - 0.0005,
  };
}

export const siteEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const codes = use(siteCodeState);
  // Stamped ahead, so that a code is still fresh when someone has found it on the demo page.
  use(demoCodes).push(() =>
    [...codes.keys()].map(siteByCode).map((site) => ({
      label: `${site.name}场所码`,
      text: siteCode(site, clock.time(1, 'hour')),
    })),
  );

  form('/api/location/selectById', ({ locationCode }) => {
    const { code, name, latitude, longitude } = siteByCode(locationCode);
    return { code, name, lat: latitude, lon: longitude };
  });
  // The two routes divide the sites differently: here only a forced code changes the answer, while
  // selectPunchMode treats forced and optional codes alike.
  form('/api/clock/selectLocationCode', ({ locationCode = '' }) => (codes.get(locationCode) === 'forced' ? 20 : 10));
  json<PunchModeQuery>('/api/clock/selectPunchMode', ({ locationCode = '' }) => (codes.has(locationCode) ? 4 : 2));

  json<FenceQuery>('/api/clock/selectCurrentLimitingLocation', checkFence);
  json<FenceQuery>('/api/clock/selectLocation', (query): FenceCheckResult => {
    const site = siteByCode(query.locationCode);
    // The circle sent for drawing uses the same radius that checkFence tests, so the map and the
    // verdict agree.
    return {
      ...checkFence(query),
      whetherConfigureLocation: yesNo(true),
      switchFrequency: 5,
      clockLonAndLatVoList: [yardOf(site)],
      clockCircleVoList: [{ centerLongitude: site.longitude, centerLatitude: site.latitude, radius: FENCE_METRES }],
    };
  });
});
