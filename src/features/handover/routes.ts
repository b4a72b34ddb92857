import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    VehicleHandover: undefined;
    CarHandover: undefined;
    CarHandoverRecipientDetail: undefined;
    CarHandoverTurnoverDetail: undefined;
    VehicleHandoverRecords: undefined;
    RedavozurCarHandover: undefined;
    RedavozurCarHandoverDetail: undefined;
    DimissionCarHandover: undefined;
    DimissionHandoverRecipientDetail: undefined;
    DimissionHandoverTurnoverDetail: undefined;
  }
}

export const handoverRoutes: RouteEntry[] = [];
