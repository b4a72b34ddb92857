import type { Trailer } from '@/core/api/basicData';
import type { CarRecord } from '@/core/api/orderPlanning';
import type { Id } from '@/core/id';
import type { Destination, Drivers, Figure, LocationCode, Maybe, OrderStop, Origin } from '../types';

/** "1" an allocation centre, "2" a branch site, "3" a province and city with a free address. */
export type LocationMode = '1' | '2' | '3';

export type Direction = 'start' | 'end';

export type CityPickerValue = { label: string; value: string | number }[];

/** A picked site or centre. It carries code, name and address under the keys of an origin, a destination or a stop. */
export interface LocationOption extends Origin, Destination, OrderStop {
  key?: Maybe<LocationCode>;
  value?: Maybe<LocationCode>;
  label?: Maybe<string>;
}

export interface CarOption {
  value: string;
  label: string;
  carId: string;
  length?: number;
}

export interface DriverOption extends Drivers {
  value?: Maybe<Id>;
  label: string;
}

export interface CustomerSiteOption {
  value?: Maybe<LocationCode>;
  label?: Maybe<string>;
  siteCode?: Maybe<LocationCode>;
  siteName?: Maybe<string>;
  contractId?: Figure;
  customerName?: Maybe<string>;
  customerTelephone?: Maybe<string>;
  customerSubject?: Maybe<string>;
  laborCost?: string;
  businessPerson?: Maybe<string>;
}

/** The fields of an origin, a stop or a destination. Those of the modes not chosen keep what they last held. */
export interface PlaceValues {
  locationStatus?: LocationMode;
  locationName_config_3?: CityPickerValue;
  locationAddress_3?: Maybe<string>;
  locationName_config_2?: LocationOption;
  locationAddress_2?: Maybe<string>;
  locationName_config_1?: LocationOption;
  locationAddress_1?: Maybe<string>;
}

export interface StopRow extends PlaceValues {
  seq?: number;
}

export type Prefixed<Prefix extends string, Fields> = {
  [Key in keyof Fields as `${Prefix}${Key & string}`]: Fields[Key];
};

/** The fields of one drive: the order's own, or an empty leg's less their prefix. */
export interface RunValues extends Prefixed<`${Direction}_`, PlaceValues> {
  ordersStopList?: StopRow[];
  plannedStartTime?: Maybe<string>;
  planArriveTime?: Maybe<string>;
  plannedMileage?: Figure;
  gpsMileage?: Figure;
  roadBridgeCostTotal?: Figure;
  remark?: Maybe<string>;
  businessCategory?: string;
  idlerType?: string;
  emptyStatus?: string;
  carFeature?: string;
  standardOilPrice?: Maybe<number>;
  fuelStandard?: Maybe<number>;
  standardGasPer?: Maybe<number>;
  scheduleFeature?: string;
  sourceProvince?: string;
  /** What the form last filled in, to tell it from a figure that the user typed over it. */
  filledMileage?: string;
  filledToll?: string;
  copiedMileage?: CopiedFigure;
  copiedToll?: CopiedFigure;
}

/** A figure taken over from the stored order, with the text of what it was worked out for. */
export interface CopiedFigure {
  figure: Figure;
  basis: string;
}

export const LEG_PREFIX = 'emptyBusiness_';

export type LegValues = Prefixed<typeof LEG_PREFIX, RunValues>;

export interface OrderValues extends RunValues, LegValues {
  businessType?: string;
  siteTaskType?: string;
  customerBranchConfig?: CustomerSiteOption;
  customerName?: Maybe<string>;
  customerTelephone?: Maybe<string>;
  businessPerson?: Maybe<string>;
  carIdConfig?: CarOption;
  carInfoConfig?: Maybe<CarRecord>;
  trailerNo?: Maybe<string>;
  trailerConfig?: Maybe<Partial<Trailer>>;
  driverFirstConfig?: DriverOption;
  driverSecondConfig?: DriverOption;
  receivableFreightExp?: Figure;
  returnCycle?: Figure;
  emptyType?: string;
  emptyBusiness?: LegValues[];
}

/** A value to put into the form at a data path. */
export type Write = [path: string, value: unknown];

export const withPrefix = <Prefix extends string, Fields extends object>(prefix: Prefix, fields: Fields) =>
  Object.fromEntries(Object.entries(fields).map(([key, value]) => [prefix + key, value])) as Prefixed<Prefix, Fields>;

const underPrefix = (prefix: string, fields: object): object =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([key, value]) =>
      key.startsWith(prefix) ? [[key.slice(prefix.length), value]] : [],
    ),
  );

export const placeOf = (run: RunValues, direction: Direction): PlaceValues => underPrefix(`${direction}_`, run);

export const legOf = (values: LegValues): RunValues => underPrefix(LEG_PREFIX, values);
