import { modalRoute, type RouteEntry, route } from '@/core/navigation/defineRoute';
import type { OpenedReport } from './reports/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    Maintenance: { refresh?: boolean } | undefined;
    MaintenanceDetails: (OpenedReport & { isFinished?: boolean; serialNo?: '' }) | undefined;
    BeatButter: { refresh?: boolean } | undefined;
    BeatButterSubmission: (OpenedReport & { reportTime?: string }) | undefined;
    /** `id` names a task to open at once. */
    UpKeep: { id?: number | string } | undefined;
    UpKeepRecord: undefined;
    MaintenanceTask: undefined;
    MaintenanceTaskDetail: undefined;
    StockingNotice: undefined;
    StockingNoticeDetail: undefined;
    StockingProductDetail: undefined;
    DriverMaintenance: undefined;
    BatchMaintenance: undefined;
    EditBatchMaintenance: undefined;
    ViewBatchMaintenance: undefined;
    UploadPhotos: undefined;
    ReferencePhoto: undefined;
    DriverMaintenanceDetail: { carMaintainId?: number | string };
  }
}

export const maintenanceRoutes: RouteEntry[] = [
  route('Maintenance', () => import('./reports/MaintenanceScreen')),
  route('MaintenanceDetails', () => import('./ledger/MaintenanceDetailsScreen')),
  route('BeatButter', () => import('./greasing/BeatButterScreen')),
  route('BeatButterSubmission', () => import('./greasing/BeatButterSubmissionScreen')),
  route('UpKeep', () => import('./upkeep/UpKeepScreen')),
  route('UpKeepRecord', () => import('./upkeep/UpkeepRecordScreen')),
  modalRoute('UploadPhotos', () => import('./upkeep/UploadPhotosScreen')),
  modalRoute('ReferencePhoto', () => import('./upkeep/ReferencePhotoScreen')),
];
