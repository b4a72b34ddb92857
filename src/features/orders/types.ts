import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

export type Maybe<Value> = Value | null | undefined;

/** Typed figures are texts; stored and calculated ones may be numbers. */
export type Figure = Maybe<string | number>;

/** A site's code is a number, an allocation centre's a text. */
export type LocationCode = string | number;

export interface AddOrderParams {
  batchNo?: string;
  isView?: boolean;
  viewType?: 'orderDetail' | 'driverModify' | 'copyOrder';
}

export interface Origin {
  sourceProvince?: Maybe<string>;
  sourceCity?: Maybe<string>;
  firstLocationCode?: Maybe<LocationCode>;
  firstLocationName?: Maybe<string>;
  sourceAddress?: Maybe<string>;
}

export interface Destination {
  destProvince?: Maybe<string>;
  destCity?: Maybe<string>;
  lastLocationCode?: Maybe<LocationCode>;
  lastLocationName?: Maybe<string>;
  destAddress?: Maybe<string>;
}

export interface OrderStop {
  province?: Maybe<string>;
  city?: Maybe<string>;
  locationCode?: Maybe<LocationCode>;
  locationName?: Maybe<string>;
  address?: Maybe<string>;
  seq?: number;
}

export interface Drivers {
  driverFirstId?: Maybe<Id>;
  driverFirstName?: Maybe<string>;
  driverFirstTelephone?: Maybe<string>;
  driverSecondId?: Maybe<Id>;
  driverSecondName?: Maybe<string>;
  driverSecondTelephone?: Maybe<string>;
}

/** What comes back from the server as it was sent. */
interface OrderFacts extends Origin, Destination, Drivers {
  plannedStartTime?: Maybe<string>;
  planArriveTime?: Maybe<string>;
  plannedMileage?: Figure;
  statementMileage?: Figure;
  actualSchedule?: Maybe<string>;
  carId?: Maybe<string>;
  trailerNo?: Maybe<string>;
  remark?: Maybe<string>;
  roadBridgeCostTotal?: Figure;
  customerName?: Maybe<string>;
  customerTelephone?: Maybe<string>;
  receivableFreightExp?: Figure;
  returnCycle?: Figure;
  siteCode?: Maybe<LocationCode>;
  customerSubject?: Maybe<string>;
  signContract?: Figure;
  laborCost?: Figure;
  businessPerson?: Maybe<string>;
}

type EnumField = 'businessType' | 'siteTaskType' | 'businessCategory' | 'idlerType' | 'carFeature' | 'emptyType';

/** One order of a batch as it is sent. A field that is undefined is left out; null and "" travel as they are. */
export interface OrderEntryRecord extends OrderFacts, Partial<Record<EnumField, string>> {
  ordersStopList: OrderStop[];
  auditStatus: 'EXT_ORDER_PASS';
  gpsMileage: 0;
  plannedSchedule: string;
  scheduleFeature?: string;
  carriageMaterial?: string;
  tireType?: string;
  fuelStandard?: Maybe<number>;
  standardPrice?: Maybe<number>;
  standardGasPer?: Maybe<number>;
  fuelConsumptionTotal: number | '';
  standardGasTotal: number | '';
  fuelCostTotal: string | null;
  roadBridgeCost: number | '' | null;
  siteName?: Maybe<string>;
  actualReceivableFreight?: string | null;
  fixedCost?: number;
  profit?: string | 0;
  carTotalOnlineTime?: number;
}

export interface StoredStop extends OrderStop {
  locationStatus?: Maybe<number>;
}

/** One order of a batch as the server returns it. The first is the main order, the others are its empty legs. */
export interface StoredOrder extends OrderFacts, Partial<Record<EnumField, EnumRecord | null>> {
  id: number;
  firstLocationStatus?: Maybe<number>;
  lastLocationStatus?: Maybe<number>;
  orderStopVoList?: Maybe<StoredStop[]>;
  /** Begins with the car's length, such as "17.5米". */
  carTypeName?: Maybe<string>;
  /** The customer site's name. */
  signName?: Maybe<string>;
}

export interface HistoryRow extends Pick<StoredOrder, 'id' | 'businessType' | 'actualSchedule' | 'carId'> {
  batchNo: string;
  batchBusinessType?: Maybe<string>;
  transportStatus?: Maybe<EnumRecord>;
  statementMileage?: Figure;
}

export interface DriverChange extends Omit<Drivers, 'driverFirstTelephone' | 'driverSecondTelephone'> {
  id: number;
}
