/*
 * Declares the typed requests about the driver's pay: reading months, the import notice and one
 * month's detail, changing a card, and sending view times.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { CardChange, PayNotice, PayRecord, SalaryDetail } from './types';

type Viewing = Pick<PayRecord, 'id'> & { viewTime: string };

export const selectDriverSalary = postJson<void, PayRecord[]>('/api/driverSalary/selectSalary');
export const selectImportTime = postJson<void, PayNotice>('/api/driverSalary/selectImportTime');
/**
 * This request and `updateBankCard` go through `postForm`, the others through `postJson`; the two
 * are not interchangeable for an endpoint.
 */
export const selectSalaryDetail = postForm<Pick<PayRecord, 'id'>, SalaryDetail>('/api/driverSalary/selectSalaryDetail');
export const updateBankCard = postForm<CardChange>('/api/driverSalary/updateBankCard');
export const updatealaryViewTime = postJson<Viewing>('/api/driverSalary/updatealaryViewTime');
export const updateSalaryViewTimeNew = postJson<Viewing>('/api/driverSchemeSalary/updateSalaryViewTime');
