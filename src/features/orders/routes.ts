import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    AddOrder: undefined;
    OrderHistory: undefined;
  }
}

export const ordersRoutes: RouteEntry[] = [];
