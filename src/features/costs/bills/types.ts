/*
 * Shapes shared by the bill requests, the store and the views.
 */
import type { Id } from '@/core/id';

/**
 * Both ends are texts like 2025-01-15 23:59:59, whose alphabetical order is their order in time;
 * useBills compares them as they are.
 */
export interface BillRange {
  startTime: string;
  endTime: string;
}

export interface MonthEntry extends BillRange {
  /** From 1. */
  month: number;
  year: number;
  /**
   * Equal to the month's endTime, hence unique within the strip.
   */
  key: string;
}

export type ServicerId = Id;

export interface BillTotals {
  servicerId?: ServicerId;
  servicerName?: string;
  totalCost?: number | string | null;
  totalNumber?: number | string | null;
}

export interface Bill {
  id: number | string;
  externalUserName?: string;
  happenTime?: string;
  cost?: number | null;
  unitPrice?: number | null;
  /** Litres. */
  number?: number | null;
  carId?: string | null;
  happenPlace?: string | null;
}

export interface Operator {
  userId: number | string;
  userName: string;
}

export interface BillFilter {
  startHappenTime: string;
  endHappenTime: string;
  auditStatus: 'AUDITSTATUS_ALREADY' | 'AUDITSTATUS_WAIT';
  /** The empty text stands for every operator. */
  userId: Operator['userId'];
}

/**
 * servicerId comes from the totals' answer, and pages count from 1.
 */
export interface BillPaging {
  servicerId: ServicerId;
  page: number;
  pageSize: number;
}
