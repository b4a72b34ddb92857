/*
 * Registers the two order screens, each behind a dynamic import, and declares which parameters
 * their route names accept.
 */
import { route } from '@/core/navigation/defineRoute';
import type { AddOrderParams } from './types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    AddOrder: AddOrderParams | undefined;
    OrderHistory: undefined;
  }
}

export const ordersRoutes = [
  route('AddOrder', () => import('./AddOrderScreen')),
  route('OrderHistory', () => import('./OrderHistoryScreen')),
];
