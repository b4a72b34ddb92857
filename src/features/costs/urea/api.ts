/*
 * Names the server's endpoints for urea refuelling and types what goes out and comes back; the
 * addUrea model calls them and interprets the answers.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Dispenser, UreaOrder, UreaOrderKey, UreaOrderResult, UreaRecord, Verdict } from './types';

/**
 * A refusal is carried by the Verdict inside the answer, so a successful request alone does not
 * mean the dispenser is free.
 */
export const selectDeviceStatus = postForm<Dispenser, Verdict>('/api/ureaScanAddRecord/selectDeviceStatus');
export const selectScanAddCarList = postJson<void, string[]>('/api/ureaScanAddRecord/selectScanAddCarList');
export const selectPlaceOrder = postJson<UreaOrder, Verdict>('/api/ureaScanAddRecord/selectPlaceOrder');
/** Answers 1 when the remark is accepted. */
export const updateUrea = postForm<UreaOrderKey & { remark?: string }, number>('/api/ureaScanAddRecord/update');
/**
 * Pages count from 1.
 */
export const selectPageUrea = postForm<{ page: number; pageSize: number }, Page<UreaRecord>>(
  '/api/ureaScanAddRecord/selectPage',
);
/** Answers nothing until the dispenser has reported. */
export const selectScanAddResult = postForm<UreaOrderKey, UreaOrderResult | ''>(
  '/api/ureaScanAddRecord/selectScanAddResult',
);
