/*
 * Describes the basic data of cars, trailers, drivers, places, fleets and cost items, and declares
 * the calls that look them up. Each call is a function built once from a path and a pair of types
 * for body and answer. The types are promises to the compiler and check nothing at run time, so
 * fields marked optional or nullable need handling where they are used.
 */
import type { EnumGroups, EnumRecord, LooseEnum } from '../enums';
import { bareList, enveloped, postForm, postJson } from '../http/endpoints';

export interface Car {
  id: string;
  /**
   * Can arrive as text, so convert it before calculating: "12.5" + 1 gives "12.51".
   */
  length?: number | string;
}

export interface Trailer {
  id: string;
  carriageMaterial?: EnumRecord | null;
  tyreType?: EnumRecord | null;
}

export interface Driver {
  id: number;
  driverName: string;
  /**
   * Text, unlike the numeric `id` above; the two are not interchangeable as keys.
   */
  empId?: string | null;
  fleetName?: string | null;
  driverPhone?: string | null;
}

export interface Location {
  code: string;
  name: string;
  province?: string | null;
  city?: string | null;
  address?: string | null;
}

export interface Site {
  siteConfigId: number;
  siteName: string;
  province?: string | null;
  city?: string | null;
  siteAddress?: string | null;
  /**
   * Number or text, so compare two of them in one form: 7 === "7" is false.
   */
  contractId?: number | string | null;
  contractSubject?: string | null;
  clientName?: string | null;
  clientPhone?: string | null;
  artificialCost?: number | string | null;
  dutyPerson?: string | null;
}

/** The signed-in user's place in his fleet, stored under "new_identity". */
export type FleetIdentity = EnumRecord;

export interface DriverBankInfo {
  /**
   * Fields are reachable under any name but typed as unknown, so each has to be narrowed before
   * use, and a misspelt name still compiles.
   */
  [field: string]: unknown;
}

export interface District {
  value: string | number;
  label: string;
  /**
   * The tree nests to no fixed depth, and null or a missing list both mean that there is nothing
   * below. A recursive walk has to accept either.
   */
  children?: District[] | null;
}

/** A cost item's configuration: which fields and photos its report needs. */
export interface CostItemConfig {
  id: number;
  costItemName: string;
  /**
   * The unit can be absent at two levels: no `numberInfo` at all, or one without a `unit`.
   */
  numberInfo?: { unit?: string | null } | null;
  unitPriceInfo?: { unit?: string | null } | null;
  /**
   * The list can be null or missing, and so can either flag of an entry be left out. An entry
   * without flags is valid for the type.
   */
  annexConfigList?: { annexName: string; needUpload?: LooseEnum; needWatermark?: LooseEnum }[] | null;
  /**
   * Lets further flags be read by name. They come out as unknown, and the compiler does not catch
   * a wrong name.
   */
  [flag: string]: unknown;
}

export interface CostItemQuery {
  /**
   * The type admits this one value, so a query for another settlement cycle needs the type widened
   * first.
   */
  settlementCycle: 'SETTLEMENTCYCLE_CASH';
  reportWay: 'app';
  costItemName?: string;
}

export interface PunishQuery {
  /**
   * One of two configurations, chosen by the caller; both share the path and the answer type of
   * `selectPunishChoice`.
   */
  configType: 'COST_APPLY_PUNISH_CHECKPOINT_CONFIG' | 'COST_APPLY_PUNISH_AFFILIATED_BRIGADE_CONFIG';
  happenPlace: string;
  /**
   * Part of the request body under exactly this spelling, so correcting the name would change what
   * is sent.
   */
  puishName?: string;
}

export interface PriceBounds {
  /**
   * Either bound can be missing. Test for undefined, since a test for truth would also discard a
   * bound of 0.
   */
  min?: number;
  max?: number;
}

/** By photo slot: the example picture and the number of photos required. */
export interface ExamplePictures {
  /**
   * `Partial` makes the lookup of a slot without a picture come out as undefined, which callers
   * must expect.
   */
  pic?: Partial<Record<string, string>>;
  /**
   * A count can be text or null as well as a number; as text, "10" sorts before "9", so convert
   * before comparing.
   */
  uploadCount?: Partial<Record<string, number | string | null>>;
}

/** Group codes, as a list or joined by commas. */
export type EnumCodes = string | readonly (string | number)[];

export const selectEnumsByCode = postForm<{ codes: EnumCodes }, EnumGroups>('/api/basicDataPub/selectEnumsByCode');

export const selectByCarLike = postForm<{ id?: string }, Car[]>('/api/basicDataPub/car/selectByCarLike');
/**
 * Needs an `id`, whereas `selectByCarLike` also accepts an empty object.
 */
export const selectByIdAndType = postForm<{ id: string }, Car[]>('/api/basicDataPub/car/selectByIdAndType');
export const selectCarrierAndFleetByCarId = postForm<{ carId: string }, { crFleetName?: string }>(
  '/api/basicDataPub/car/selectCarrierAndFleetByCarId',
);
export const isOwnCar = postForm<{ carId: string }>('/api/basicDataPub/isOwnCar');
/**
 * `void` in the body type allows a call without arguments. `selectCarTrailerId` below has no such
 * case and needs at least an empty object.
 */
export const selectCarTrailer = postForm<{ carTrailerId?: string } | void, string[]>(
  '/api/basicDataPub/carTrailerInventory/selectCarTrailer',
);
export const selectCarTrailerId = postForm<{ carTrailerId?: string }, string[]>(
  '/api/basicDataPub/carTrailerInventory/selectCarTrailerId',
);
/**
 * Kept private so that the two exports below share one path and one pair of types.
 */
const selectTrailers = postForm<{ id?: string }, Trailer[]>('/api/basicDataPub/trailer/selectTrailerId');
/**
 * Same request as `lookUpTrailers`; the two differ only in the wrapper that shapes the answer.
 */
export const selectCommonTrailerId = bareList(selectTrailers);
export const lookUpTrailers = enveloped(selectTrailers);
export const checkCarTrailerId = postForm<{ carTrailerId: string }>('/api/check/checkCarTrailerId');
export const checkCarTrailerIdV2 = postForm<{ carTrailerId: string }>('/api/check/checkCarTrailerIdV2');
/**
 * The `groupName` picks one of two sets of pictures, and `carTrailerId` may be left out.
 */
export const selectAnnexByGroupName = postJson<
  { groupName: 'trailerInventory' | 'carInventory'; carTrailerId?: string },
  ExamplePictures
>('/api/basicDataPub/example/selectAnnexByGroupName');

export const selectChoiceList = postForm<Record<string, string> | void, { id: number; fleetName: string }[]>(
  '/api/basicDataPub/fleet/selectChoiceList',
);
export const selectFleetIdentify = postJson<void, FleetIdentity>('/api/basicDataPub/fleet/selectFleetIdentify');
export const selectValidDriverListByNameLike = postForm<{ driverName?: string }, Driver[]>(
  '/api/basicDataPub/driver/selectValidDriverListByNameLike',
);
export const selectAllDriverListByNameOrEmpIdLike = postForm<Record<string, string>, Driver[]>(
  '/api/basicDataPub/driver/selectAllDriverListByNameOrEmpIdLike',
);
/**
 * The path ends in a different name from the function, so a search for one does not lead to the
 * other.
 */
export const fetchDriverBankInfo = postForm<Record<string, string> | void, DriverBankInfo>('/api/App/selectDriver');

export const selectAllocationListByNameLike = postForm<{ locationName?: string } | void, Location[]>(
  '/api/basicDataPub/location/selectAllocationListByNameLike',
);
export const selectLocationListByNameLike = postForm<{ locationName?: string }, Location[]>(
  '/api/basicDataPub/location/selectLocationListByNameLike',
);
/**
 * The path says "Effect" where the function's name does not; keep this in mind when matching calls
 * with the server.
 */
export const selectLikeSiteBySiteName = postForm<{ siteName?: string }, Site[]>(
  '/api/basicDataPub/site/selectLikeEffectSiteBySiteName',
);
export const selectScheduleName = postJson<object, { id: number; scheduleName: string }[]>(
  '/api/basicDataPub/shipmentSchedule/selectScheduleName',
);
export const getProvinceCityTree = postJson<void, District[]>('/api/micro/district/getProvinceCityTree');

/**
 * Answers with a list even though one name is asked for, so the caller has to pick the entry and
 * allow for an empty list.
 */
export const selectEffectByName = postForm<{ costItemName: string }, CostItemConfig[]>(
  '/api/basicDataPub/CarCostApplyConfig/selectEffectByName',
);
/**
 * Here the name is optional, but the cycle and the way of reporting are required.
 */
export const selectEffectCostNameList = postForm<CostItemQuery, CostItemConfig[]>(
  '/api/basicDataPub/CarCostApplyConfig/selectEffectCostNameList',
);
export const selectAuditedCostItemList = postForm<Record<string, string> | void, CostItemConfig[]>(
  '/api/basicDataPub/CarCostApplyConfig/selectAuditedCostItemList',
);
export const selectPunishChoice = postJson<PunishQuery, string[]>('/api/basicDataPub/carCostApply/selectPunishChoice');
/**
 * Takes no arguments, so the bounds cannot be asked for a particular province or day.
 */
export const selectMaxMinNdrcOliPrice = postJson<void, PriceBounds>(
  '/api/basicDataPub/standardOilPriceConfig/selectMaxMinNdrcOliPrice',
);
