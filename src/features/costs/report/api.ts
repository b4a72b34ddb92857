/*
 * Binds the paths of the cost report endpoints to typed request functions. postJson and postForm
 * take a path and give back the function that callers invoke with the body, so importing the
 * module sends nothing. After an insert without an answer, findReport searches the driver list for
 * a matching order and cost and then reads the full record through the driver detail request.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  CostApplyRecord,
  CostListQuery,
  CostReportBody,
  DriverConfirmation,
  OilPrice,
  PictureChange,
  ReportId,
  TrafficViolationInfo,
} from './types';

export const LONG_TOAST_SECONDS = 4;
/**
 * Shared by the driver's insert and update, whose messages then stay for four seconds; the service
 * provider's pair passes no option of its own.
 */
const longToast = { toastDuration: LONG_TOAST_SECONDS };

/**
 * The path is the one thing that differs between the detail requests, so body and answer types are
 * fixed here; list does the same for paged answers.
 */
const detail = (path: string) => postForm<{ id: ReportId }, CostApplyRecord>(path);
const list = (path: string) => postForm<CostListQuery, Page<CostApplyRecord>>(path);

export const insert = postJson<CostReportBody>('/api/App/insertDriverCarCostApply', longToast);
export const update = postJson<CostReportBody>('/api/App/updateDriverCarCostApply', longToast);
export const insertServiceProviderCarCostApply = postJson<CostReportBody>('/api/App/insertServiceProviderCarCostApply');
export const updateServiceProviderCarCostApply = postJson<CostReportBody>('/api/App/updateServiceProviderCarCostApply');
export const selectCarCostApplyAppDriverDetail = detail('/api/App/selectCarCostApplyAppDriverDetail');
export const selectCarCostApplyAppServiceDetail = detail('/api/App/selectCarCostApplyAppServiceDetail');
export const selectCarCostApplyAppDriverConfirmDetail = detail('/api/App/selectCarCostApplyAppDriverConfirmDetail');
export const selectDriverCarCostApplyAppList = list('/api/App/selectDriverCarCostApplyAppList');
export const selectServiceCarCostApplyAppList = list('/api/App/selectServiceCarCostApplyAppList');
export const driverConfirm = postJson<DriverConfirmation>('/api/App/updateDriverConfirm');
export const pictureModify = postJson<PictureChange>('/api/App/updatePicture');
export const selectServiceOilPriceMessage = postJson<object | undefined, CostApplyRecord>(
  '/api/App/selectServiceOilPriceMessage',
);
export const selectUnitPrice = postForm<{ name: string }, OilPrice[]>('/api/App/selectUnitPrice');
/**
 * Takes no body and answers with a bare number, not a record.
 */
export const selectServiceRepeatCost = postJson<void, number>('/api/App/selectServiceRepeatCost');
export const deleteServerAppplay = postForm<{ token: string }>('/api/App/delete');
export const getTrafficViolationInfoByImageId = postForm<{ imageId: string }, TrafficViolationInfo>(
  '/api/App/getTrafficViolationInfoByImageId',
);
