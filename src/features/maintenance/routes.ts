/*
 * Declares the parameters of the maintenance screens and registers the screens under their route
 * names. The declaration merges into the app's `RouteParams`, while the exported list pairs the
 * same names with loaders, so a new or renamed screen has to be entered in both. Loading goes
 * through dynamic imports: a screen's module is asked for when its loader runs, not when this list
 * is built.
 */
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { BatchRepairRow } from './batch/types';
import type { OpenedReport } from './reports/types';
import type { StockingCarRow, StockingMonth } from './stocking/types';

/**
 * Adds types only and leaves nothing at run time. The imports above make this file a module,
 * without which the block would declare that path anew instead of extending it.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    Maintenance: { refresh?: boolean } | undefined;
    /**
     * Without params or without an `id` no stored report is named, as for a new one.
     */
    MaintenanceDetails: (OpenedReport & { isFinished?: boolean; serialNo?: '' }) | undefined;
    BeatButter: { refresh?: boolean } | undefined;
    BeatButterSubmission: (OpenedReport & { reportTime?: string }) | undefined;
    /** `id` names a task to open at once. */
    UpKeep: { id?: number | string } | undefined;
    UpKeepRecord: undefined;
    MaintenanceTask: undefined;
    MaintenanceTaskDetail: { carMaintainId?: number | string };
    StockingNotice: undefined;
    /**
     * The month's whole record is the params, so the screen can take its title from it before any
     * row has loaded.
     */
    StockingNoticeDetail: StockingMonth;
    /**
     * The list hands over the pressed row itself, not an id to look up.
     */
    StockingProductDetail: { item: StockingCarRow };
    DriverMaintenance: undefined;
    BatchMaintenance: undefined;
    /**
     * The vehicle is required, while `status` is either this one value or left out.
     */
    EditBatchMaintenance: { carId: string; batchRepairName?: string; status?: 'WAIT_PUT_FORWARD' };
    ViewBatchMaintenance: BatchRepairRow;
    UploadPhotos: undefined;
    ReferencePhoto: undefined;
    DriverMaintenanceDetail: { carMaintainId?: number | string };
  }
}

/**
 * The paths are written out as literals because the bundler has to find them when it builds; a
 * path put together at run time would not be resolved.
 */
export const maintenanceRoutes = [
  route('MaintenanceTask', () => import('./tasks/list/TaskListScreen')),
  route('MaintenanceTaskDetail', () => import('./tasks/detail/TaskDetailScreen')),
  route('DriverMaintenance', () => import('./driver/DriverMaintenanceScreen')),
  modalRoute('DriverMaintenanceDetail', () => import('./driver/DriverMaintenanceDetailScreen')),
  route('StockingNotice', () => import('./stocking/StockingNoticeScreen')),
  route('StockingNoticeDetail', () => import('./stocking/StockingNoticeDetailScreen')),
  route('StockingProductDetail', () => import('./stocking/StockingProductDetailScreen')),
  route('BatchMaintenance', () => import('./batch/list/BatchMaintenanceScreen')),
  route('EditBatchMaintenance', () => import('./batch/edit/EditBatchMaintenanceScreen')),
  route('ViewBatchMaintenance', () => import('./batch/ViewBatchMaintenanceScreen')),

  route('Maintenance', () => import('./reports/MaintenanceScreen')),
  route('MaintenanceDetails', () => import('./ledger/MaintenanceDetailsScreen')),
  route('BeatButter', () => import('./greasing/BeatButterScreen')),
  route('BeatButterSubmission', () => import('./greasing/BeatButterSubmissionScreen')),
  route('UpKeep', () => import('./upkeep/UpKeepScreen')),
  route('UpKeepRecord', () => import('./upkeep/UpkeepRecordScreen')),
  modalRoute('UploadPhotos', () => import('./upkeep/UploadPhotosScreen')),
  modalRoute('ReferencePhoto', () => import('./upkeep/ReferencePhotoScreen')),
];
