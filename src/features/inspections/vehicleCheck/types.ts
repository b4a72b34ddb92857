import type { EnumRecord, Whether } from '@/core/enums';

export type CheckType = 'DISPATCH_CAR_CHECK' | 'IN_TRANSIT_CHECK' | 'RECEIVE_CAR_CHECK' | 'SERVICE_PROVIDER_CHECK';

export interface CarCheckParams {
  checkType: CheckType;
  pushPageNameSource?: string;
  orderId?: string | null;
  orderSectionId?: number | string | null;
  title?: string;
  /** The check is a step of starting or ending the transport, which carries on once it is done. */
  normalProcess?: boolean;
  /** "naviPage" when the navigation page opened the check. */
  from?: string;
  /** "native_navi_more", likewise. */
  overlaySource?: string;
}

export interface CarCheckItemsQuery {
  carId?: string;
  checkType: CheckType;
  orderId?: string;
}

export interface CarCheckItemGroup {
  /** "周期检查" or "每单检查"; any other cycle counts as monthly. */
  carCheckCycle?: string | null;
  /** The empty text when there are none. */
  items?: string[] | '' | null;
}

export interface CarCheckExistenceQuery {
  checkTypeEnum: CheckType;
  orderId?: string;
}

export interface CarCheckExistence {
  checkTypeEnum?: EnumRecord | null;
  exist?: boolean | null;
}

export interface CarCheckDetail {
  photos?: string[] | '';
  remark?: string;
  checkContent: string;
  handlePhoto: string[];
  handleRemark: string;
}

/** What the posts of one check have in common. */
export interface CarCheckHead {
  checkerCode?: string;
  checkerName?: string;
  trailerId?: string | null;
  businessType?: string;
  carId?: string | null;
  orderId: string | null;
  orderSectionId?: number | string | null;
  checkType: CheckType;
  city: string;
  lat: number;
  lon: number;
}

/** One section of a check. "OTHER_CHECK" is always the last. */
export interface CarCheckRecord extends CarCheckHead {
  okCheck: Whether;
  headExceptionCheck: Whether;
  trailerExceptionCheck: Whether;
  checkItem: CarCheckItemGroup[];
  question: string[] | null;
  checkPeriod: 'ASSET_CHECK' | 'SAFE_CHECK' | 'OTHER_CHECK';
  assetCheckDetail?: CarCheckDetail[];
  safeCheckDetail?: CarCheckDetail[];
  weekCheckDetail?: CarCheckDetail[] | null;
  dayCheckDetail?: CarCheckDetail[] | null;
  monthCheckDetail?: CarCheckDetail[] | null;
}

export interface EmptyTrueMileage {
  /** "ORDER_WAIT", "ORDER_PASS" or "ORDER_NOT_PASS". */
  auditStatusEnum?: EnumRecord | null;
  remark?: string | null;
  emptyMileagePhoto1?: string | null;
  emptyMileagePhoto2?: string | null;
  /** Kilometres. */
  emptyTrueMileage?: number | string | null;
}

export interface EmptyTrueMileageForm {
  orderId?: string;
  businessType: string;
  orderSectionId?: number | string;
  emptyMileagePictureId: { emptyMileagePhoto1?: string; emptyMileagePhoto2?: string };
  emptyTrueMileage: number | string;
}
