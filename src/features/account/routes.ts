import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    SignIn: undefined;
    EditPassWord: undefined;
    Reset: undefined;
    PersonalInfo: undefined;
    EmergencyContactEdit: undefined;
    ResignationApply: undefined;
    Verification: undefined;
    ShareAPP: undefined;
  }
}

export const accountRoutes: RouteEntry[] = [];
