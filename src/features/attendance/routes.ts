/*
 * Registers the attendance screen as a route without parameters and imports it on demand.
 */
import { route } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    DriverAttendance: undefined;
  }
}

export const attendanceRoutes = [route('DriverAttendance', () => import('./DriverAttendanceScreen'))];
