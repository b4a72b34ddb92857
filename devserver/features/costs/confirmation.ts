/*
 * Keeps the drivers' confirmations with the newest in front and serves them by page. The void
 * drops the new length that unshift returns, so it does not end up in the answer.
 */
import type { DriverConfirmation } from '@/features/costs/report/types';
import { defineEndpoints, defineState } from '../../framework/feature';
import { paged } from '../../framework/rows';

export const confirmations = defineState((): DriverConfirmation[] => []);

export const confirmationEndpoints = defineEndpoints(({ json, form, use }) => {
  json<DriverConfirmation>('/api/App/updateDriverConfirm', (body) => void use(confirmations).unshift(body));
  form('/api/App/selectDriverCarCostApplyAppList', (query) => paged(use(confirmations), query));
});
