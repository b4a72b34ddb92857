/*
 * Registers the clock-in screens with the navigator and declares the parameters each one takes.
 * The screens are given as import functions, so a screen's module is loaded when its function is
 * called and not along with this list.
 */
import { standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { Order } from '@/features/tasks/types';
import type { TrailerBindParams, TrailerScanParams } from './binding/types';
import type { DepartureParams, StepScreenParams } from './steps/types';

/**
 * Merges into the app-wide RouteParams, from which ScreenProps types a screen's route.params. A
 * route added to the list below needs its entry here under the same name.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    OrderCheckCarTrailer: {
      /**
       * The whole order, since the screen takes the vehicle ids to check from it.
       */
      costInfo: Order;
      pushPageNameSource?: string;
    };
    /**
     * Opened without parameters.
     */
    Trailer: undefined;
    DepartureConfirmation: DepartureParams;
    ArrivalConfirmation: StepScreenParams;
    CarStage: { orderId?: string; pushPageNameSource?: string };
    Attendance: { pushPageNameSource?: string } | undefined;
    TrailerAttendance: { pushPageNameSource?: string } | undefined;
    TrailerBind: TrailerBindParams;
    TrailerScan: TrailerScanParams;
  }
}

export const clockinRoutes = [
  route('DepartureConfirmation', () => import('./departure/DepartureConfirmationScreen')),
  route('ArrivalConfirmation', () => import('./arrival/ArrivalConfirmationScreen')),
  route('OrderCheckCarTrailer', () => import('./inventory/OrderCheckCarTrailerScreen')),
  route(
    'Trailer',
    () => import('./bindRecords/TrailerScreen'),
    () => standardHeader('解绑挂'),
  ),
  route('CarStage', () => import('./dock/CarStageScreen')),
  route('Attendance', () => import('./attendance/AttendanceScreen')),
  route('TrailerAttendance', () => import('./attendance/TrailerAttendanceScreen')),
  route('TrailerBind', () => import('./binding/TrailerBindScreen')),
  modalRoute('TrailerScan', () => import('./binding/TrailerScanScreen')),
];
