const PROVINCE = '(?:[^省]+自治区|.*?省|.*?行政区|.*?市)';
const PREFECTURE = '(?:[^市]+自治州|.*?地区|.*?行政单位|.+盟|市辖区|.*?市|.*?县)';
const COUNTY = '(?:[^县]+县|.+[^社]区|.+市|.+旗|.+海域|.+岛)';

const FULL_PREFIX = new RegExp(PROVINCE + PREFECTURE + COUNTY);
const CITY_PREFIX = new RegExp(`.市${COUNTY}`);

/** What follows an address's province, city and county; empty when it names none. */
export function filterAddress(address?: string | null): string {
  if (!address) return '';
  const prefix = (FULL_PREFIX.exec(address) ?? CITY_PREFIX.exec(address))?.[0];
  return prefix ? (address.split(prefix)[1] ?? '') : '';
}
