import type { RefObject } from 'react';
import type { PagedListHandle } from '@/components/paging/PagedList';
import type { RouteEntry } from '@/core/navigation/defineRoute';
import type { DeviceRepairOrder } from './device/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    AddRepair: undefined;
    RepairTask: undefined;
    TireService: undefined;
    RepairTaskDetail: { repairId: string; rejectRemark?: string | null };
    ApplyRepair: { type: 'add' | 'update'; repairId?: string };
    FleetRepair: undefined;
    CreateFleetRepair: { type: 'add' };
    FleetRepairDetail: { repairId: string };
    AnnualList: undefined;
    AnnualDetail: { type: 'add' | 'edit' | 'view'; id?: number | string };
    DeviceWarrantyList: undefined;
    DeviceWarrantyCreate: { listRef?: RefObject<PagedListHandle | null> } | undefined;
    DeviceWarrantyDetail: { order: DeviceRepairOrder };
    RepairCarInfo: { carTrailerId: string };
  }
}

export const repairRoutes: RouteEntry[] = [];
