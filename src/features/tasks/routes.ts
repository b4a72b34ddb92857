import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    NewMineTask: undefined;
    NewFinishTask: undefined;
    NewCostDetail: undefined;
    TaskDetail: undefined;
    ChangeDriverInfo: undefined;
    LoadCar: undefined;
    Receipt: undefined;
    ApplyNewTask: undefined;
    MileageCorrection: undefined;
    VentingMileage: undefined;
  }
}

export const tasksRoutes: RouteEntry[] = [];
