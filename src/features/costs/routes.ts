/*
 * Declares which params the cost screens take and which module draws each of them. RouteParams is
 * the compile-time half: a screen gets the type of its route.params by naming its route. The array
 * costsRoutes is the runtime half, and a route's name has to be spelled alike in both. Two pairs
 * of names share one screen module: ManageCost with Supplement, and DailyReportAdd with
 * DailyReportDetail.
 */
import { standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { FuelReportParams } from './fuel/types';
import type { ReportId } from './report/types';
import type { DetailEntry, Dispenser, FirmName } from './urea/types';

/**
 * Declaration merging adds these entries to the app-wide RouteParams. It leaves nothing behind at
 * runtime.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    IncidentReporting:
      | { from?: string; id?: number | string; expenseType?: 'noPendingOrder'; pushPageNameSource?: string }
      | undefined;
    ManageCost: { title?: string } | undefined;
    Supplement: { title?: string } | undefined;
    ManageCofirm: undefined;
    QrCode: { pushPageNameSource?: string } | undefined;
    Pemo: undefined;
    ServiceBill: undefined;
    /**
     * There is no undefined here, so whoever opens the screen must pass at least a firmName;
     * deviceId and carId may be missing.
     */
    AddUrea: Dispenser & { carId?: string | null };
    AddUreaResult: { firmName?: FirmName } | undefined;
    AddUreaList: undefined;
    AddOil: FuelReportParams;
    DriverConfitmDetail: { id?: ReportId };
    DailyReport: undefined;
    DailyReportAdd: undefined;
    DailyReportDetail: undefined;
    /**
     * The rows travel ready to show, so the details screen needs neither an id nor a request.
     */
    AddUreaDetails: { dataList: DetailEntry[] };
    IncidentReportingDetail: { id?: ReportId };
    AddOilDetail: FuelReportParams;
    AddOilEditImage: { id?: ReportId };
  }
}

/**
 * Screens are given as import functions, so a module is not asked for until its function is
 * called.
 */
export const costsRoutes = [
  route('IncidentReporting', () => import('./report/IncidentReportingScreen')),
  modalRoute('IncidentReportingDetail', () => import('./report/DetailScreen')),
  route('ManageCost', () => import('./list/ManageCostScreen')),
  route('Supplement', () => import('./list/ManageCostScreen')),
  route('QrCode', () => import('./qrCode/QrCodeScreen')),
  route('AddOil', () => import('./fuel/AddOilScreen')),
  modalRoute('AddOilDetail', () => import('./fuel/AddOilDetailScreen')),
  modalRoute('AddOilEditImage', () => import('./fuel/EditImageScreen')),
  route(
    'ManageCofirm',
    () => import('./confirmation/ManageCofirmScreen'),
    () => standardHeader('集中加油费确认'),
  ),
  route('DriverConfitmDetail', () => import('./confirmation/DriverConfitmScreen')),
  route('AddUrea', () => import('./urea/AddUreaScreen')),
  route('AddUreaResult', () => import('./urea/AddUreaResultScreen')),
  route('AddUreaList', () => import('./urea/AddUreaListScreen')),
  modalRoute('AddUreaDetails', () => import('./urea/AddUreaDetailsScreen')),
  route('DailyReport', () => import('./daily/list/DailyReportScreen')),
  route('DailyReportAdd', () => import('./daily/form/DailyDetailScreen')),
  route('DailyReportDetail', () => import('./daily/form/DailyDetailScreen')),
  route('ServiceBill', () => import('./bills/ServiceBillScreen')),
  route(
    'Pemo',
    () => import('./partner/PemoScreen'),
    () => standardHeader('苇塘加油'),
  ),
];
