import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';
import type { Rectification } from '@/forms/nested/types';

export type InspectionId = Id;

export type DataType = 'CHECK_CAR_TRAILER_INSPECTION' | 'DORMITORY_INSPECTION_CHECK' | 'ALCOHOL_INSPECTION_CHECK';

export interface InspectionOption {
  optionDesc: string;
  /** Choosing this option reports a problem. */
  problemItem?: EnumRecord | null;
  selectedCurrent?: EnumRecord | null;
}

/** One row of a kind's configuration. Its further fields travel back in the draft. */
export interface InspectionQuestion {
  checkContent?: string | null;
  checkType?: EnumRecord | null;
  optionList?: InspectionOption[] | null;
  hasRemark?: EnumRecord | null;
  remarkMarkedWords?: string | null;
  hasPhoto?: EnumRecord | null;
  /** The least number of photos of a problem answer. */
  photoLimit?: number | null;
  photoMarkedWords?: string | null;
  modifyInPlace?: EnumRecord | null;
}

export interface InspectionHandleEntry {
  /** One of `HANDLE_TYPE`. */
  handleType?: number;
  handleName?: string | null;
  handleTime?: string | null;
  handleContent?: string | null;
  handleAnnexList?: string[] | null;
}

export interface StoredQuestion extends InspectionQuestion {
  checkConfigId?: InspectionId;
  remark?: string | null;
  annexList?: string[] | null;
  modifyInPlaceDetails?: Rectification | null;
  handleUserPojoList?: InspectionHandleEntry[] | null;
}

/** What was inspected; each kind fills its own fields. */
export interface InspectedObject {
  carTrailerId?: string | null;
  centerCode?: string | null;
  centerName?: string | null;
  roomNumber?: string | null;
  driverEmpId?: string | null;
  driverName?: string | null;
}

export interface DescribedDraft extends InspectedObject {
  reviewedFleetName?: string | null;
}

export interface DraftRow extends DescribedDraft {
  checkId: InspectionId;
  createTime?: string | null;
}

export interface Companion {
  peersWhoCode?: string;
  peersWhoName?: string;
  /** The file id of the signature. */
  peersWhoSign?: string;
}

export interface RecordRow extends DraftRow {
  checkStatus?: EnumRecord | null;
  createName?: string | null;
  peersWhoPojoList?: Companion[] | null;
  /** The latest handling. */
  handleUserPojo?: InspectionHandleEntry | null;
  batchNumber?: string | null;
}

export interface InspectionRecord extends RecordRow {
  checkOptionPojoList?: StoredQuestion[] | null;
}

export interface InspectionDraft {
  /** One key. The answered questions hold names in place of enum records. */
  contentRange: Partial<Record<DataType, InspectedObject & { checkOptionPojoList: unknown }>>;
}

export interface QuestionHandling {
  checkConfigId?: InspectionId;
  optionList?: unknown;
  handleContent?: string;
  /** The photos of the handling. */
  annexList?: string[];
}

export interface HandlingBody {
  checkId: InspectionId;
  checkOptionPojoList: QuestionHandling[];
  dataType?: DataType;
}

export interface BatchBody {
  dataType: DataType;
  createFleetId: number | string;
  createFleetName: string;
  sitePhoto: string | undefined;
  peersWhoPojoList: Companion[];
  tempIdList: InspectionId[];
}

export interface RecordFilter {
  dataType?: DataType;
  reviewedFleetName?: string;
  checkStatus?: string;
  createCode?: string;
}

/** A distribution centre or a person, as the searches answer them. */
export interface NamedRecord {
  name: string;
  code: string;
  fleetName?: string | null;
}

export interface Organisation {
  grandDeptName?: string | null;
  deptName?: string;
}
