/*
 * Holds the settings of the remote searches behind the form's pickers: addresses, sites, centres,
 * customers, cars, trailers and drivers. Each names an endpoint, a payload and a formatter that
 * turns the rows found into options. With labelInValue, the extra fields that a formatter puts on
 * an option are there for other form expressions and for the records to read, so dropping one
 * affects more than the picker.
 */
import type { Car, Driver, Location, Site } from '@/core/api/basicData';
import { textOption } from '@/core/helpers/options';
import { driverOption, idOption } from '@/core/models/basicData';
import type { RemoteSearchSettings } from '@/forms/widgets/search/RemoteSearchLayer';
import { type Seat, seatFields } from '../rules/drivers';
import { formatBranchData, toCarOption } from '../rules/fromBatch';
import { type PlaceRole, type Point, toLocationOption } from '../rules/places';
import type { LocationCode } from '../types';

const AS_JSON = { bodyType: 'body' } as const;

/**
 * Shared by the place and customer searches, which query sites alike and differ only in the
 * options they make.
 */
const SITES = {
  action: '/api/basicDataPub/site/selectLikeEffectSiteBySiteName',
  actionPayload: { siteName: '' },
  labelInValue: true,
};

/**
 * Gives the option the keys of its role, so the same site can serve as origin, stop or
 * destination. Value and label are set last and win over anything of that name from
 * toLocationOption.
 */
const placeOption = (role: PlaceRole, point: Point & { code: LocationCode; name: string }) => ({
  ...toLocationOption(role, point),
  value: point.code,
  label: point.name,
});

/** `levels` is how an expression reads the place's city picker. Typed text goes out as `province`. */
export const addressSearch = (levels: string): RemoteSearchSettings => ({
  action: '/api/order/selectLocation',
  actionOption: AS_JSON,
  actionPayload: {
    province: `{{${levels}[0].label}}`,
    city: `{{${levels}[1] && ${levels}[1].label || ${levels}[0].label}}`,
  },
  // The address text is the whole option, so the form keeps a plain string in locationAddress_3.
  formatOptions: (rows: { address: string }[]) => rows.map(({ address }) => textOption(address)),
  manual: true,
});

export const siteSearch = (role: PlaceRole): RemoteSearchSettings => ({
  ...SITES,
  // siteConfigId serves as the place's code and thereby as the option's value.
  formatOptions: (sites: Site[]) =>
    sites.map(({ province, city, siteConfigId, siteName, siteAddress }) =>
      placeOption(role, { province, city, code: siteConfigId, name: siteName, address: siteAddress }),
    ),
});

export const centreSearch = (role: PlaceRole): RemoteSearchSettings => ({
  action: '/api/basicDataPub/location/selectAllocationListByNameLike',
  actionPayload: { locationName: '' },
  // A centre already has the field names that placeOption expects, so it is passed on whole,
  // unlike a site.
  formatOptions: (centres: Location[]) => centres.map((centre) => placeOption(role, centre)),
  labelInValue: true,
});

export const customerSearch: RemoteSearchSettings = {
  ...SITES,
  // The option carries the branch data as well, from which the record later takes site code,
  // subject, contract and labour cost.
  formatOptions: (sites: Site[]) =>
    sites.map((site) => ({ ...formatBranchData(site), value: site.siteConfigId, label: site.siteName })),
};

export const carSearch: RemoteSearchSettings = {
  action: '/api/basicDataPub/car/selectByIdAndType',
  actionPayload: { id: '' },
  // The length must travel with the option: it decides whether the trailer field shows and enters
  // the fixed cost and the toll.
  formatOptions: (cars: Car[]) => cars.map(({ id, length }) => toCarOption(id, length)),
  labelInValue: true,
};

export const trailerSearch: RemoteSearchSettings = {
  action: '/api/basicDataPub/trailer/selectTrailerId',
  actionPayload: { id: '' },
  // Without labelInValue the form holds just the id in trailerNo, which the trailer look-up sends
  // as its own id.
  formatOptions: (trailers: { id: string }[]) => trailers.map(idOption),
};

export const driverSearch = (seat: Seat): RemoteSearchSettings => ({
  action: '/api/orderModify/selectDriverList',
  actionOption: AS_JSON,
  actionPayload: { id: '' },
  // seatFields adds id, name and phone under the keys of the given seat, so one driver list fills
  // either the first or the second driver's fields.
  formatOptions: (drivers: Driver[]) =>
    drivers.map((driver) => ({
      ...driverOption(driver),
      ...seatFields(seat, driver.id, driver.driverName, driver.driverPhone),
    })),
  labelInValue: true,
});
