import type { PayNotice } from '@/features/records/wages/types';
import { defineEndpoints, defineState } from '../../framework/feature';

/** A notice raises an alert at every start of the workbench, so there is none until one is set. */
export const payNoticeState = defineState(() => ({ notice: null as PayNotice | null }));

export const recordsHomeEndpoints = defineEndpoints(({ json, none, use }) => {
  const pay = use(payNoticeState);

  json('/api/carViolationMobile/selectViolationCount', () => 2);
  none('/api/driverSalary/selectImportTime', () => pay.notice);
  json('/api/driverSalary/updatealaryViewTime', () => undefined);
  json('/api/driverSchemeSalary/updateSalaryViewTime', () => undefined);
});
