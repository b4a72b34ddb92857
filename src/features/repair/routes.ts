/*
 * Declares the params of the repair routes and ties each route name to its screen. The type part
 * extends the app-wide `RouteParams`, which is how `ScreenProps<'RepairTask'>` gets its types, and
 * `repairRoutes` holds the matching runtime entries. A new screen needs both halves.
 */
import type { RefObject } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { AnnualId, DetailType } from './annual/types';
import type { DeviceRepairOrder } from './device/types';

/**
 * Interface merging adds these keys to the existing `RouteParams` instead of replacing it. A value
 * of `undefined` marks a route that takes no params.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    AddRepair: undefined;
    RepairTask: undefined;
    TireService: undefined;
    /**
     * The provider's task list fills `rejectRemark` from the order's remarks, which may be
     * missing, hence both optional and nullable.
     */
    RepairTaskDetail: { repairId: string; rejectRemark?: string | null };
    ApplyRepair: { type: 'add' | 'update'; repairId?: string };
    FleetRepair: undefined;
    CreateFleetRepair: { type: 'add' };
    FleetRepairDetail: { repairId: string };
    AnnualList: undefined;
    AnnualDetail: { type: DetailType; id?: AnnualId };
    DeviceWarrantyList: undefined;
    /**
     * The whole object may be left out as well as `listRef` inside it, so the screen has to cope
     * with no params at all.
     */
    DeviceWarrantyCreate: { listRef?: RefObject<TulvFlatListHandle<DeviceRepairOrder> | null> } | undefined;
    DeviceWarrantyDetail: { order: DeviceRepairOrder };
    RepairCarInfo: { carTrailerId: string };
  }
}

/**
 * Each screen sits behind a function with a dynamic `import()`, so its module is not loaded by
 * evaluating this array, but when that function is called.
 */
export const repairRoutes = [
  route('AddRepair', () => import('./provider/AddRepairScreen')),
  route('RepairTask', () => import('./provider/RepairTaskScreen')),
  route('RepairTaskDetail', () => import('./provider/DetailScreen')),
  route('ApplyRepair', () => import('./driver/ApplyRepairScreen')),
  route('FleetRepair', () => import('./fleet/PageListScreen')),
  route('CreateFleetRepair', () => import('./fleet/CreateRepairScreen')),
  route('FleetRepairDetail', () => import('./fleet/RepairDetailScreen')),
  route('TireService', () => import('./tyre/TireServiceScreen')),
  route('AnnualList', () => import('./annual/AnnualListScreen')),
  route('AnnualDetail', () => import('./annual/AnnualDetailScreen')),
  route('DeviceWarrantyList', () => import('./device/DeviceWarrantyListScreen')),
  route('DeviceWarrantyCreate', () => import('./device/DeviceWarrantyCreateScreen')),
  route('DeviceWarrantyDetail', () => import('./device/DeviceWarrantyDetailScreen')),
  modalRoute('RepairCarInfo', () => import('./provider/CarInfoScreen')),
];
