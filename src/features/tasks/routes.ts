/*
 * Registers the screens of the task feature and declares the parameters that each one takes. A
 * route pairs its name with a function that imports the screen, so the screen's module is not
 * loaded until that function is called. The names in the list and in the declaration have to
 * agree.
 */
import { FLAT_BAR, standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import type { EmptyTrueMileage } from '@/features/inspections/vehicleCheck/types';
import type { MileageApplyInfo } from './types';

/**
 * Interfaces of the same name merge, so these entries are added to RouteParams instead of
 * replacing it.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    NewMineTask: undefined;
    NewFinishTask: undefined;
    NewCostDetail: { id: string; isView?: boolean; title?: string };
    /**
     * Where undefined is allowed, the screen can be opened without any parameters and has to cope
     * with that.
     */
    TaskDetail: { id?: string; isView?: boolean; title?: string } | undefined;
    ChangeDriverInfo: { headerJump?: boolean } | undefined;
    LoadCar: { pushPageNameSource?: string } | undefined;
    Receipt: { orderId?: string; type?: string; pushPageNameSource?: string };
    ApplyNewTask: undefined;
    MileageCorrection: { applyInfo?: MileageApplyInfo; pushPageNameSource?: string } | undefined;
    /**
     * The screen fills gaps itself: a missing businessType becomes EMPTY_BUSINESS, and missing
     * mileage data an empty record.
     */
    VentingMileage: {
      orderId?: string;
      businessType?: string;
      orderSectionId?: string;
      emptyTrueMileageData?: EmptyTrueMileage;
    };
  }
}

/**
 * ChangeDriverInfo passes a function for its own header, and VentingMileage is the one registered
 * as a modal.
 */
export const tasksRoutes = [
  route('TaskDetail', () => import('./detail/TaskDetailScreen')),
  route('LoadCar', () => import('./load/LoadCarScreen')),
  route('MileageCorrection', () => import('./mileage/MileageCorrectionScreen')),
  route('NewMineTask', () => import('./lists/MineTaskScreen')),
  route('NewFinishTask', () => import('./lists/FinishTaskScreen')),
  route('NewCostDetail', () => import('./execution/CostDetailScreen')),
  route('Receipt', () => import('./receipt/ReceiptScreen')),
  route('ApplyNewTask', () => import('./claim/ApplyNewTaskScreen')),
  route(
    'ChangeDriverInfo',
    () => import('./changes/ChangeDriverInfoScreen'),
    () => standardHeader('更改调度信息', { headerTintColor: undefined, headerStyle: FLAT_BAR }),
  ),
  modalRoute('VentingMileage', () => import('./mileage/VentingMileageScreen')),
];
