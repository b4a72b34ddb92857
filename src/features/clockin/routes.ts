import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    OrderCheckCarTrailer: undefined;
    Trailer: undefined;
    DepartureConfirmation: undefined;
    ArrivalConfirmation: undefined;
    CarStage: undefined;
    Attendance: undefined;
    TrailerAttendance: undefined;
    TrailerBind: undefined;
    TrailerScan: undefined;
  }
}

export const clockinRoutes: RouteEntry[] = [];
