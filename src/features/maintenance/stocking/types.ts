import type { Id } from '@/core/id';

export interface StockingMonth {
  stockMonthStr?: string;
  /** The month as the server keys it. */
  stockMonth?: string;
  servicerId?: Id;
}

export interface StockingPart {
  part_name?: string;
  part_brand?: string;
  part_model?: string;
  part_num?: number | string;
}

export interface StockingCarRow {
  carId?: string;
  /** In units of 10 000 km. */
  maintainMileage?: number | null;
  carBrand?: string | null;
  horsepower?: number | string | null;
  carTypeId?: string | null;
  productDetail?: StockingPart[] | null;
}
