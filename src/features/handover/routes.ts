/*
 * Declares the parameters of the handover routes and ties each route name to a loader for its
 * screen. The declarations extend the app-wide RouteParams, so a route needs an entry in both
 * places.
 */
import { route } from '@/core/navigation/defineRoute';
import type { DetailParams } from './types';

declare module '@/core/navigation/types' {
  // An undefined entry means that the route takes no parameters. The tab routes fix handoverType
  // to one literal each, so CarHandover cannot be opened with "QUIT" without a type error.
  interface RouteParams {
    VehicleHandover: undefined;
    CarHandover: { handoverType: 'CHANGE' };
    CarHandoverRecipientDetail: DetailParams;
    CarHandoverTurnoverDetail: DetailParams;
    VehicleHandoverRecords: undefined;
    RedavozurCarHandover: { handoverType: 'PICK_CAR' };
    RedavozurCarHandoverDetail: DetailParams;
    DimissionCarHandover: { handoverType: 'QUIT' };
    DimissionHandoverRecipientDetail: DetailParams;
    DimissionHandoverTurnoverDetail: DetailParams;
  }
}

/**
 * These loaders serve two routes each. The import runs when a loader is called, and the tabs
 * screen tells its two routes apart by name.
 */
const tabs = () => import('./tabs/VehicleHandoverScreen');
const turnoverDetail = () => import('./details/TurnoverDetailScreen');
const recipientDetail = () => import('./details/RecipientDetailScreen');

export const handoverRoutes = [
  route('VehicleHandover', () => import('./EntryScreen')),
  route('CarHandover', tabs),
  route('DimissionCarHandover', tabs),
  route('CarHandoverTurnoverDetail', turnoverDetail),
  route('DimissionHandoverTurnoverDetail', turnoverDetail),
  route('CarHandoverRecipientDetail', recipientDetail),
  route('DimissionHandoverRecipientDetail', recipientDetail),
  route('VehicleHandoverRecords', () => import('./records/RecordsScreen')),
  route('RedavozurCarHandover', () => import('./pickUp/RedavozurCarHandoverScreen')),
  route('RedavozurCarHandoverDetail', () => import('./details/PickUpDetailScreen')),
];
