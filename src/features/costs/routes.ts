import type { RouteEntry } from '@/core/navigation/defineRoute';
import type { Dispenser } from './urea/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    IncidentReporting:
      | { from?: string; id?: number | string; expenseType?: 'noPendingOrder'; pushPageNameSource?: string }
      | undefined;
    ManageCost: undefined;
    Supplement: undefined;
    ManageCofirm: undefined;
    QrCode: { pushPageNameSource?: string } | undefined;
    Pemo: undefined;
    ServiceBill: undefined;
    AddUrea: Dispenser & { carId?: string | null };
    AddUreaResult: undefined;
    AddUreaList: undefined;
    AddOil: undefined;
    DriverConfitmDetail: { id: number | string };
    DailyReport: undefined;
    DailyReportAdd: undefined;
    DailyReportDetail: undefined;
    AddUreaDetails: undefined;
    IncidentReportingDetail: undefined;
    AddOilDetail: undefined;
    AddOilEditImage: undefined;
  }
}

export const costsRoutes: RouteEntry[] = [];
