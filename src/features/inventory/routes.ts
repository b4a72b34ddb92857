import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    CarTrailerInventory: undefined;
    CheckCarTrailerInventory: undefined;
    InventoryPhotos: undefined;
    EmergencyInventory: undefined;
    PlateRecognition: undefined;
  }
}

export const inventoryRoutes: RouteEntry[] = [];
