import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    Maintenance: undefined;
    MaintenanceDetails: undefined;
    BeatButter: { refresh?: boolean } | undefined;
    BeatButterSubmission: undefined;
    UpKeep: undefined;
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

export const maintenanceRoutes: RouteEntry[] = [];
