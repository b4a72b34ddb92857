/*
 * Data of the dock clock-in: record and request share the run's fields and the photo ids, but the
 * request must name each photo, if only as null.
 */
import type { EnumRecord } from '@/core/enums';

export interface CarStagePhotos {
  carImg?: string | null;
  carTrailerImg?: string | null;
  travelLicensePositImg?: string | null;
}

interface CarStageRun {
  carId?: string | null;
  actualSchedule?: string | null;
  planStartTime?: string | null;
}

export interface CarStageRecord extends CarStageRun, CarStagePhotos {
  clockStatus?: EnumRecord | null;
  address?: string | null;
  arriveLocationTime?: string | null;
}

export interface CarStageClockRequest extends CarStageRun, Required<CarStagePhotos> {
  orderId?: string;
  latitude?: number;
  longitude?: number;
  address?: string;
}
