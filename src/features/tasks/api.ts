/*
 * Declares the calls for transport orders: lists, single orders, status changes, corrections of
 * vehicles and drivers, load records and mileage applications. Each constant fixes a path, the
 * shape of its query and how it is posted, as a form or as JSON. The address lookup at the end is
 * different: it goes to the map service with its own key and its answer isn't wrapped like the
 * back end's.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { OffRouteDetail } from '@/features/navigation/offRoute/types';
import { settings } from '@/platform/settings';
import { fetchJson } from '@/platform/timeLimit';
import type {
  LoadEntry,
  LoadSegment,
  MileageApplication,
  MileageApplyInfo,
  NewTaskClaim,
  OcrChange,
  Order,
  OrderListRow,
  PdaBinding,
  SectionInfoQuery,
  SectionStepInfo,
} from './types';

/**
 * The back end names the same order `orderId` in some calls and `id` in others, hence two types.
 * Both fields are optional, so the compiler won't notice a query without an order.
 */
export type OrderRef = { orderId?: string };
export type OrderPageQuery = { page: number; pageSize: number };
type OrderById = { id?: string };

export const getList = postForm<OrderPageQuery & { trailerNoFillInFlag?: boolean }, Page<OrderListRow>>(
  '/api/App/selectOrder',
);
export const selectCarryOutOrder = postForm<OrderPageQuery, Page<OrderListRow>>('/api/App/selectCarryOutOrder');
export const selectOrderOne = postForm<OrderRef, Order>('/api/App/selectOrderOne');
export const selectOrderArriveClockDropByDriverQuantity = postJson<void, number>(
  '/api/App/selectOrderArriveClockDropByDriverQuantity',
  { silentError: true },
);
export const selectOrderByDriverAndOrder = postJson<OrderById, Pick<Order, 'driverFirstName' | 'driverSecondName'>>(
  '/api/App/selectOrderByDriverAndOrder',
);
export const selectSectionInfo = postJson<SectionInfoQuery, SectionStepInfo>('/api/App/selectSectionInfo');
/**
 * Despite its name it sends the order as `id`. The answer is a list, so the caller has to pick the
 * binding it wants.
 */
export const selectByOrderId = postJson<OrderById, PdaBinding[]>('/api/orderCarTrailer/selectByOrderId');
export const selectDriverToFleet = postJson<void, object>('/api/fleet/selectDriverToFleet');
export const selectOffRouteDetail = postJson<OrderRef, OffRouteDetail>('/api/taskRoute/selectOffRouteDetail');

export const updateDriverConfirmStatus = postForm<OrderRef>('/api/App/updateDriverConfirmStatus');
export const updateStartShipping = postForm<OrderRef>('/api/App/updateStartShipping');
/** Ends the transport. */
export const updateAuditStatus = postForm<OrderRef>('api/App/updateAuditStatus');
export const insertAndUpdateOrderCarOcr = postJson<OcrChange>('/api/orderModify/insertAndUpdateOrderCarOcr');
export const insertOrderDriverModifyRecord = postJson<NewTaskClaim>('/api/orderModify/insertOrderDriverModifyRecord');

/**
 * Reading takes the order as `id`, whereas `updateOrderLoadAnnex` takes it as `orderId`.
 */
export const selectOrderLineLoadInfo = postJson<OrderById, LoadSegment[]>('/api/App/selectOrderLineLoadInfo');
export const updateOrderLoadAnnex = postJson<OrderRef & { orderLoadInfoList: LoadEntry[] }>(
  '/api/App/updateOrderLoadAnnex',
);

export const selectApplyInfo = postForm<OrderRef, MileageApplyInfo>('/api/orderMileage/selectApplyInfo');
/** Its answer's text is in `messge`. */
export const insertModify = postJson<MileageApplication>('/api/orderMileage/insertModify');

/** `carTrailerType` is 10 for a tractor and 20 for a trailer. */
export const selectCarIdWarning = postJson<
  { carTrailerId: string; carTrailerType: 10 | 20 },
  { warnMessage?: string | null }
>('/api/basicDataPub/carTrailer/selectCertificateEffectiveDays');

export interface AddressQuery {
  address: string;
  city: string;
}

/** Asks the map service, not the back end. A `location` is "longitude,latitude". */
export async function getByAddressLocation({
  address,
  city,
}: AddressQuery): Promise<{ geocodes?: { location?: string }[] }> {
  // Each part is encoded by itself, since an address may contain characters that divide a query:
  // "A&B" becomes "A%26B" instead of starting a new parameter.
  const query = `key=${encodeURIComponent(settings.AMAP_WEB_KEY)}&address=${encodeURIComponent(address)}&city=${encodeURIComponent(city)}`;
  // `geocodes` and `location` may both be absent, so a caller must be ready for an address that
  // has no position.
  return fetchJson(`${settings.AMAP_WEB_SERVICE}/v3/geocode/geo?${query}`);
}
