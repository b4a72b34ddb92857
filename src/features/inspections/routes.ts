import { type RouteEntry, route } from '@/core/navigation/defineRoute';
import type { CarCheckParams } from './vehicleCheck/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    CarCheck: CarCheckParams;
    Inspection: undefined;
    CarForm: undefined;
    CarHandleForm: undefined;
    CarInspection: undefined;
    AddInspection: undefined;
    SubmitInspection: undefined;
    DormInspection: undefined;
    DormForm: undefined;
    DormHandleForm: undefined;
    AddDormInspection: undefined;
    SubmitDormInspection: undefined;
    AlcoholForm: undefined;
    AlcoholHandleForm: undefined;
    AlcoholInspection: undefined;
    AddAlcoholInspection: undefined;
    SubmitAlcoholInspection: undefined;
    CarInspectionHistory: undefined;
    AlcoholInspectionHistory: undefined;
    DormInspectionHistory: undefined;
  }
}

export const inspectionsRoutes: RouteEntry[] = [route('CarCheck', () => import('./vehicleCheck/CarCheckScreen'))];
