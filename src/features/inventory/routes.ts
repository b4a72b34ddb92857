import { route } from '@/core/navigation/defineRoute';
import type { TaskId } from './types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    /** With an `id`, goes on to that task's form. */
    CarTrailerInventory: { id?: TaskId } | undefined;
    /** Without `idFromRoute`, shows the task that model `checkCarTrailerInventory` names. */
    CheckCarTrailerInventory: { idFromRoute?: TaskId; type?: 'CLAIM' } | undefined;
    InventoryPhotos: { carTrailerId?: string } | undefined;
    /** With an `id`, opens that task's drawer. */
    EmergencyInventory: { id?: TaskId } | undefined;
    PlateRecognition: undefined;
  }
}

export const inventoryRoutes = [
  route('CarTrailerInventory', () => import('./list/CarTrailerInventoryScreen')),
  route('CheckCarTrailerInventory', () => import('./check/CheckCarTrailerInventoryScreen')),
  route('InventoryPhotos', () => import('./photos/InventoryPhotosScreen')),
  route('EmergencyInventory', () => import('./emergency/EmergencyInventoryScreen')),
  route('PlateRecognition', () => import('./plate/PlateRecognitionScreen')),
];
