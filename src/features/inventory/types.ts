import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

export type TaskId = Id;

/** File ids by photo slot, in place order. */
export type PhotoMap = Partial<Record<string, readonly string[] | null>>;

export type KitField = 'fireExtinguisherNum' | 'tripodNum' | 'reflectiveVestNum' | 'triangleWoodStopNum' | 'bucketNum';

/** One month's inventory of a tractor, a trailer or an emergency kit. A kit count is null until it has been taken. */
export interface InventoryTask extends Partial<Record<KitField, number | null>> {
  id?: TaskId;
  /** The plate. */
  carTrailerId?: string;
  fleetName?: string | null;
  month?: number | string | null;
  /** "HEAD", "HANGING" or "EMERGENCY_SUPPLIES". */
  inventoryType?: EnumRecord | null;
  status?: EnumRecord | null;
  inventoryTime?: string | null;
  inventoryAddress?: string | null;
  /** The empty text when there are none. */
  annexList?: readonly string[] | '' | null;
  /** Why the inventory was rejected. */
  auditRemark?: string | null;
  /** How the plate was captured. */
  carIdGetType?: EnumRecord | null;
  carKind?: EnumRecord | null;
  whetherSimplify?: EnumRecord | string | null;
  headDrivingLicense?: EnumRecord | null;
  headOperateLicense?: EnumRecord | null;
  headSpareKey?: EnumRecord | null;
  businessStatus?: EnumRecord | string | null;
  shipmentScheduleName?: string | null;
  remark?: string | null;
  spareTireNum?: number | null;
  hubNum?: number | null;
  meterKilometers?: number | null;
  inventoryImgRange?: PhotoMap | null;
  carIdPhoto?: string | null;
  missObject?: string | null;
}

interface InventoryBody {
  id: TaskId;
  businessStatus?: string;
  carTrailerId?: string;
  fleetName?: string;
  inventoryTime?: string;
  inventoryAddress?: string;
  remark?: string;
}

export interface VehicleInventoryBody extends InventoryBody {
  shipmentScheduleName?: string;
  inventoryImgRange: PhotoMap;
  isSameCar: string;
  carIdGetType?: string;
  inventoryLat?: number;
  inventoryLng?: number;
  headDrivingLicense?: string;
  headOperateLicense?: string;
  headSpareKey?: string;
  /** A text from the input, a number from the radio. */
  spareTireNum?: number | string;
  hubNum?: number;
  meterKilometers?: string;
  whetherSimplify: string | null;
}

export interface KitInventoryBody extends InventoryBody, Record<KitField, number> {
  missObject: string;
  annexList: string[];
}
