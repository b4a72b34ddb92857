/*
 * Stands in for a map service by answering from the list of seeded sites. One route turns
 * coordinates into the nearest site's address, the other turns an address into a site's
 * coordinates. Both wrap their result through `found`.
 */
import { allSites, metresBetween, siteAt } from '../../fleet/sites';
import { bare } from '../../framework/answers';
import { defineEndpoints, type Fields } from '../../framework/feature';

const found = (fields: object) => bare({ status: '1', info: 'OK', ...fields });

/** Describes a position by the nearest seeded site. */
function describe(location: string) {
  // The order is longitude first, the same as `locate` writes it. A missing part counts as 0.
  const [longitude = 0, latitude = 0] = location.split(',').map(Number);
  const here = { longitude, latitude };
  // On equal distances the earlier site wins. Below 1000 metres its address is given as it is;
  // from 1000 on it gets the suffix for "nearby".
  const site = allSites.reduce((a, b) => (metresBetween(here, a) <= metresBetween(here, b) ? a : b));
  const { province, city, district } = site;
  return {
    formatted_address: metresBetween(here, site) < 1000 ? site.address : `${site.address}附近`,
    addressComponent: { country: '中国', province, city, district, adcode: site.code },
  };
}

/**
 * `batch` is compared with the text 'true'. A batch holds positions separated by '|' and answers
 * in the same order.
 */
const reverse = ({ location = '', batch }: Fields) =>
  found(batch === 'true' ? { regeocodes: location.split('|').map(describe) } : { regeocode: describe(location) });

function locate({ address = '' }: Fields) {
  const site = siteAt(address);
  // An address without a site still answers with status '1', but with an empty list.
  return found({ geocodes: site ? [{ location: `${site.longitude},${site.latitude}` }] : [] });
}

/** The map vendor's web service. */
export const geocodingEndpoints = defineEndpoints(({ get }) => {
  get('/v3/geocode/regeo', reverse, { public: true });
  get('/v3/geocode/geo', locate, { public: true });
});
