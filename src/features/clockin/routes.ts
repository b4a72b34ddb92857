import type { RouteEntry } from '@/core/navigation/defineRoute';
import type { TrailerBindParams, TrailerScanParams } from './binding/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    OrderCheckCarTrailer: {
      costInfo: Partial<Record<'carId' | 'trailerNo' | 'trailerNoSecond' | 'trailerNoThird', string | null>>;
      pushPageNameSource?: string;
    };
    Trailer: undefined;
    DepartureConfirmation: undefined;
    ArrivalConfirmation: undefined;
    CarStage: { orderId?: string; pushPageNameSource?: string };
    Attendance: { pushPageNameSource?: string } | undefined;
    TrailerAttendance: { pushPageNameSource?: string } | undefined;
    TrailerBind: TrailerBindParams;
    TrailerScan: TrailerScanParams;
  }
}

export const clockinRoutes: RouteEntry[] = [];
