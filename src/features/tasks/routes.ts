import { modalRoute, type RouteEntry, route } from '@/core/navigation/defineRoute';
import type { EmptyTrueMileage } from '@/features/inspections/vehicleCheck/types';
import type { MileageApplyInfo } from './types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    NewMineTask: undefined;
    NewFinishTask: undefined;
    NewCostDetail: undefined;
    TaskDetail: { id?: string; isView?: boolean; title?: string } | undefined;
    ChangeDriverInfo: undefined;
    LoadCar: { pushPageNameSource?: string } | undefined;
    Receipt: { orderId?: string; type?: string; pushPageNameSource?: string };
    ApplyNewTask: undefined;
    MileageCorrection: { applyInfo?: MileageApplyInfo; pushPageNameSource?: string } | undefined;
    VentingMileage: {
      orderId?: string;
      businessType?: string;
      orderSectionId?: string;
      emptyTrueMileageData?: EmptyTrueMileage;
    };
  }
}

export const tasksRoutes: RouteEntry[] = [
  route('TaskDetail', () => import('./detail/TaskDetailScreen')),
  route('LoadCar', () => import('./load/LoadCarScreen')),
  route('MileageCorrection', () => import('./mileage/MileageCorrectionScreen')),
  modalRoute('VentingMileage', () => import('./mileage/VentingMileageScreen')),
];
