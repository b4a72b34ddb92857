import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    AddRepair: undefined;
    RepairTask: undefined;
    TireService: undefined;
    RepairTaskDetail: undefined;
    ApplyRepair: undefined;
    FleetRepair: undefined;
    CreateFleetRepair: undefined;
    FleetRepairDetail: undefined;
    AnnualList: undefined;
    AnnualDetail: undefined;
    DeviceWarrantyList: undefined;
    DeviceWarrantyCreate: undefined;
    DeviceWarrantyDetail: undefined;
    RepairCarInfo: undefined;
  }
}

export const repairRoutes: RouteEntry[] = [];
