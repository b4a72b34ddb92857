/*
 * Gives the shapes that travel between the repair screens and the server, for orders, quotations,
 * decisions and ledgers. What is read is loose, with most fields optional or nullable, while what
 * is sent is stricter and built up from small parts. An action starts from the order's key and the
 * status it was read in, and Quotation, Audit and the others add their own data to that. Enums
 * arrive as records and go back as plain strings.
 */
import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

/**
 * Makes each field both optional and nullable, so a reader has to handle undefined and null alike.
 * faultValues, for instance, turns a null faultPhotos into an empty list.
 */
type Maybe<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/**
 * These names are what the code compares and sends; the text shown to the user comes from the
 * record's value.
 */
export type RepairStatus =
  | 'STAY_DEAL'
  | 'REJECT_DECLARE'
  | 'STAY_QUOTED'
  | 'STAY_AUDIT'
  | 'REJECT_QUOTED_PRICE'
  | 'FINISH'
  | 'LEDGER_WAIT_AUDIT'
  | 'LEDGER_REJECT'
  | 'END'
  | 'THROW';

export type RepairMode = 'FACTORY_THREE' | 'FACTORY_MONTH' | 'SCATTER' | 'TOGETHER_SERVICER';
export type AuditResult = 'AUDIT_RESULT_PASS' | 'AUDIT_RESULT_UNPASS';

/**
 * The fault as a form submits it. relationCarTrailerId alone may be missing, as a vehicle can be
 * reported without a related plate.
 */
export interface Fault {
  carTrailerId: string;
  relationCarTrailerId?: string | null;
  faultAddess: string;
  faultDesc: string;
  /**
   * File ids; toFault passes them through finishedFileIds before sending, and findApplication
   * compares them to recognise an order.
   */
  faultPhotos: string[];
}

export type CompletionPhotos = Record<
  'licensingPhotos' | 'damagePhotos' | 'middlePhotos' | 'afterPhotos' | 'billPhotos' | 'paymentPhotos',
  string[]
>;

/** An occasional workshop, as the fleet typed it. */
export interface Workshop {
  scatterServicer: string | null;
  scatterServicerName: string | null;
  scatterServicerPhone: string | null;
}

export interface QuoteItem {
  serviceContent?: string;
  businessNature?: EnumRecord | null;
  cost?: number | null;
  faultPhotos?: string[] | null;
}

/**
 * Only repairId is certain. The fault, the photos and the workshop come through Maybe, because an
 * order is read in every status, including those in which these parts have not been filled in.
 */
export interface RepairOrder extends Maybe<Fault & CompletionPhotos & Workshop> {
  repairId: string;
  repairStatus?: EnumRecord<RepairStatus> | null;
  repairType?: EnumRecord<RepairMode> | null;
  /** "WHETHER_NO" while the driver's completion photos are missing. */
  photosStatus?: EnumRecord | null;
  fleetName?: string;
  carBrand?: string;
  createTime?: string;
  /**
   * A number here, but text in the fleet's forms: orderValues appends the unit for display, and
   * toAssignment converts typed input back to a number.
   */
  estimatedCost?: number | null;
  quoteTime?: string | null;
  quotedList?: QuoteItem[] | null;
  handleRemark?: string | null;
  /** Why the ledger was rejected. */
  remark?: string | null;
  maintainAuditRemark?: string | null;
  driverName?: string;
  driverPhone?: string;
  servicerName?: string | null;
  servicerSiteName?: string | null;
}

export interface OrderKey {
  repairId: string;
}

/** Every action names the status in which the order was read, never the one it should get. */
export interface OrderAction extends OrderKey {
  repairStatus?: RepairStatus;
}

/**
 * Each line repeats the repairId and carries its cost as a string, whereas estimatedCost for the
 * whole quotation is a number.
 */
export interface Quotation extends OrderAction {
  quotedList: (OrderKey & { serviceContent?: string; businessNature?: string; cost?: string; faultPhotos: string[] })[];
  estimatedCost: number;
}

export interface TaskReturn extends OrderAction {
  handleRemark: string;
}

/**
 * A first application has no repairId or status yet; a corrected one carries them. findApplication
 * relies on this to choose between looking up the number and searching by photos.
 */
export type Application = Fault & Partial<OrderAction>;

export interface CompletionReport extends OrderAction, CompletionPhotos {
  repairType?: RepairMode;
}

/** Who repairs, and for how much. */
export interface Assignment extends Workshop {
  /**
   * Optional, unlike the fields below, which must be present and are null when unused. A fleet
   * application leaves the mode undefined and all the others null.
   */
  repairType?: RepairMode;
  estimatedCost: number | null;
  servicerId: Id | null;
  servicerZoneId: Id | null;
  servicerSiteName: string | null;
}

export interface FleetApplication extends Fault, Assignment {
  driverId: Id;
}

export interface Audit extends OrderAction {
  auditResult: AuditResult;
  handleRemark?: string;
}

/**
 * An audit that also says who repairs, so one request both decides and assigns.
 */
export type Handling = Audit & Assignment;

/** A line has further fields, which go back to the server as they came. */
export interface RepairLedgerLine {
  createTime?: string;
  serviceContent?: string;
  totalCost?: number | null;
  carCostApplyConfigId?: number | null;
  carCostApplyConfigName?: string | null;
  beforePhotos?: { before_photo: string }[] | null;
  afterPhotos?: { after_photo: string }[] | null;
  maintainFaultType?: EnumRecord | null;
  isOldRecycle?: unknown;
}

/**
 * The part of a ledger that has the same shape read and sent; RepairLedger and SentLedger differ
 * only in what they add to it.
 */
export type LedgerHead = Maybe<{
  accountNo: string;
  /** The `repairId` of the order. */
  targetId: string;
  servicerId: Id;
  servicerName: string;
  servicerZoneId: Id;
  servicerSiteName: string;
  servicerSiteAddress: string;
  servicerSitePersonCharge: string;
  servicerSitePhone: string;
  carTrailerId: string;
  relationCarTrailerId: string;
  carType: unknown;
  carBrand: string;
  fleetId: Id;
  fleetName: string;
  mileage: number | string;
  outServier: unknown;
  outServierSite: string;
  outServierName: string;
  outServierPhone: string;
  outServierAddress: string;
}>;

/**
 * Here the enums are records and the cost and lines may be null, as before the ledger has been
 * filled in. SentLedger requires both cost and lines.
 */
export interface RepairLedger extends LedgerHead {
  repairPosition?: EnumRecord | null;
  maintainItemCategory?: EnumRecord | null;
  maintainCost?: number | null;
  accountMaintainDetails?: RepairLedgerLine[] | null;
}

/**
 * The omitted fields change type on the way out: totalCost from number to string and
 * maintainFaultType from a record to a string. isOldRecycle is not declared again.
 */
export interface SentLedgerLine extends Omit<RepairLedgerLine, 'totalCost' | 'maintainFaultType' | 'isOldRecycle'> {
  totalCost?: string;
  maintainFaultType?: string;
}

export interface SentLedger extends LedgerHead {
  repairPosition?: string;
  maintainItemCategory?: string;
  maintainCost: number;
  accountMaintainDetails: SentLedgerLine[];
}

/**
 * Grouped by how a value is shown: strings and numbers directly, the last group through the
 * record's value. Maybe covers all three groups, so each needs a null check.
 */
export type VehicleRecord = Maybe<
  Record<'id' | 'carBrand' | 'carSubBrand' | 'driveForm' | 'gearboxModel', string> &
    Record<'carTypeId' | 'horsepower' | 'displacement', number | string> &
    Record<'travelCarCategory' | 'gearboxType' | 'emissionStandard' | 'source' | 'addLiquidBuffer', EnumRecord>
>;
