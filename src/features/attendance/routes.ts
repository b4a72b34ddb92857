import { type RouteEntry, route } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    DriverAttendance: undefined;
  }
}

export const attendanceRoutes: RouteEntry[] = [route('DriverAttendance', () => import('./DriverAttendanceScreen'))];
