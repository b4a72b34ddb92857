/*
 * Answers the app's search fields and pickers with enums, fleets, drivers, sites and cities. The
 * city tree, branch sites and schedules are derived once, when the module loads. Most handlers
 * then pass a list to `like` with the search text and the fields to search, and none of them
 * changes any data.
 */
import { driverOf, drivers, fleetIdentityOf } from '../../fleet/people';
import { allSites, branches, centres } from '../../fleet/sites';
import { fleets } from '../../fleet/vehicles';
import { bare } from '../../framework/answers';
import { enumGroup } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { like } from '../../framework/rows';

const CITIES = {
  上海市: ['上海市'],
  江苏省: ['南京市', '苏州市', '无锡市', '常州市', '徐州市'],
  浙江省: ['杭州市', '宁波市', '嘉兴市', '金华市'],
  安徽省: ['合肥市', '芜湖市', '阜阳市'],
  湖北省: ['武汉市', '襄阳市'],
  山东省: ['济南市', '青岛市', '临沂市'],
  广东省: ['广州市', '深圳市', '东莞市'],
};

/**
 * Codes follow from position: the second province gets 320000 and its second city 320200.
 * Reordering `CITIES` or inserting an entry therefore changes the codes after it.
 */
const cityTree = Object.entries(CITIES).map(([label, cities], index) => {
  const code = 310000 + index * 10000;
  const children = cities.map((city, position) => ({ value: String(code + (position + 1) * 100), label: city }));
  return { value: String(code), label, children };
});

/**
 * Repeats each branch's id, code, name and address under the `site…` names, since the site search
 * below looks in `siteName`. Contract and client details are made up from the same code and name.
 */
const branchSites = Object.values(branches).map((site) => ({
  ...site,
  siteConfigId: site.id,
  siteCode: site.code,
  siteName: site.name,
  siteAddress: site.address,
  contractId: `HT${site.code}`,
  contractSubject: `${site.name}有限公司`,
  clientName: site.name.replace('网点', '商贸'),
  clientPhone: `13900${site.code}`,
  artificialCost: 120,
  dutyPerson: '吴晓峰',
}));

const schedules = ['上海-南京', '上海-杭州', '上海-苏州-合肥', '南京-武汉', '杭州-上海'].map((scheduleName, index) => ({
  id: 501 + index,
  scheduleName,
}));

/**
 * Turns `80200,80300` into an object with one entry per code. Blank parts are dropped first,
 * because `Number` would turn them into 0 and look up a group 0. A code given twice yields one
 * entry.
 */
function enumsByCode(codes: string) {
  const groups = codes.split(',').filter((code) => code.trim());
  return Object.fromEntries(groups.map(Number).map((code) => [code, enumGroup(code)]));
}

/** Enums, people and places. */
export const lookupEndpoints = defineEndpoints(({ json, form, none }) => {
  const pub = '/api/basicDataPub';

  form(`${pub}/selectEnumsByCode`, ({ codes = '' }) => enumsByCode(codes));
  form(`${pub}/fleet/selectChoiceList`, ({ fleetName }) => like(fleets, fleetName, 'fleetName'));
  none(`${pub}/fleet/selectFleetIdentify`, (_, { user }) => fleetIdentityOf(user));
  form(`${pub}/driver/selectValidDriverListByNameLike`, ({ driverName }) => like(drivers, driverName, 'driverName'));
  // Searches by whichever field comes first in the form, whatever its name, and matches it against
  // both name and employee number.
  form(`${pub}/driver/selectAllDriverListByNameOrEmpIdLike`, (fields) =>
    like(drivers, Object.values(fields)[0], 'driverName', 'empId'),
  );
  form('/api/App/selectDriver', (_, { user }) => ({
    ...driverOf(user),
    accountBank: '中国工商银行',
    bankName: '中国工商银行上海青浦支行',
    bankNo: '6222021001000012345',
  }));

  form(`${pub}/location/selectAllocationListByNameLike`, ({ locationName }) =>
    like(Object.values(centres), locationName, 'name'),
  );
  form(`${pub}/location/selectLocationListByNameLike`, ({ locationName }) => like(allSites, locationName, 'name'));
  form(`${pub}/site/selectLikeEffectSiteBySiteName`, ({ siteName }) => like(branchSites, siteName, 'siteName'));
  json<{ scheduleName?: string }>(`${pub}/shipmentSchedule/selectScheduleName`, ({ scheduleName }) =>
    like(schedules, scheduleName, 'scheduleName'),
  );
  json<{ city?: string }>('/api/order/selectLocation', ({ city }) => bare(like(allSites, city, 'city')));
  none('/api/micro/district/getProvinceCityTree', () => cityTree);
});
