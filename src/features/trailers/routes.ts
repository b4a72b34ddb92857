import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    TransferRegistration: undefined;
    TransferRecords: undefined;
    TrailerInfo: undefined;
    MoveTrailerTask: undefined;
    MoveTrailerTaskDetail: undefined;
  }
}

export const trailersRoutes: RouteEntry[] = [];
