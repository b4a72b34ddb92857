import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    CarTrailerInventory: { id?: number | string } | undefined;
    CheckCarTrailerInventory: { idFromRoute?: number | string } | undefined;
    InventoryPhotos: undefined;
    EmergencyInventory: { id?: number | string } | undefined;
    PlateRecognition: undefined;
  }
}

export const inventoryRoutes: RouteEntry[] = [];
