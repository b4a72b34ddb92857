/*
 * Declares the repair endpoints of the three roles, servicer, driver and fleet, as typed functions
 * that callers invoke with a request body. Each role reads orders through its own page and
 * single-order path, though the shapes are the same. The store model wraps the reading endpoints,
 * while the changing ones are handed to the sending hooks by the forms.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  Application,
  Audit,
  CompletionReport,
  FleetApplication,
  Handling,
  OrderKey,
  Quotation,
  RepairLedger,
  RepairOrder,
  SentLedger,
  TaskReturn,
  VehicleRecord,
} from './types';

/**
 * Fixes only the types of postJson, so the roles' lists share one request and row shape; the path
 * is supplied below and nothing is sent here.
 */
const orderPage = postJson<{ page: number; pageSize: number; queryData: object }, Page<RepairOrder>>;
/**
 * Single orders are asked for as a form post, unlike the pages, which go as JSON.
 */
const oneOrder = postForm<OrderKey, RepairOrder>;

export const servicerSelectPage = orderPage('/api/carRepair/servicer/selectPage');
export const servicerSelectId = oneOrder('/api/carRepair/servicer/selectId');
export const updateQuote = postJson<Quotation>('/api/carRepair/servicer/updateQuote');
export const updateBackQuote = postJson<TaskReturn>('/api/carRepair/servicer/updateBackQuote');
export const selectSerCarInfo = postForm<{ carTrailerId: string }, VehicleRecord>(
  '/api/carRepair/servicer/selectSerCarInfo',
);
export const saveAccount = postJson<SentLedger>('/api/carRepair/service/saveAccount');
export const selectRepairInfo = postForm<OrderKey, RepairLedger>('/api/carRepair/service/selectRepairInfo');

export const driverSelectPage = orderPage('/api/carRepair/driver/selectPage');
export const insertRepair = postJson<Application>('/api/carRepair/driver/insertRepair');
export const driverSelectId = oneOrder('/api/carRepair/driver/selectId');
export const updateReport = postJson<CompletionReport>('/api/carRepair/driver/updateReport');

export const fleetSelectPage = orderPage('/api/carRepair/fleet/selectPage');
export const fleetSelectId = oneOrder('/api/carRepair/fleet/selectId');
export const fleetInsertRepair = postJson<FleetApplication>('/api/carRepair/fleet/insertRepair');
export const updateAuditQuoted = postJson<Audit>('/api/carRepair/fleet/updateAuditQuoted');
export const updateDealRepair = postJson<Handling>('/api/carRepair/fleet/updateDealRepair');
