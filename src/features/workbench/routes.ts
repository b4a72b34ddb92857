import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    Home: undefined;
    UserCenter: undefined;
    NotificationDetail: undefined;
    EmergencyManagement: undefined;
    DocumentViewPage: undefined;
    Task: undefined;
  }
}

export const workbenchRoutes: RouteEntry[] = [];
