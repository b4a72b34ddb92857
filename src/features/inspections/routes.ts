import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    CarCheck: undefined;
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

export const inspectionsRoutes: RouteEntry[] = [];
