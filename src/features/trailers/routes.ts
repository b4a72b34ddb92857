/*
 * Ties each trailer route name to two things: its parameter type, merged into the shared
 * RouteParams interface, and a function that imports its screen. The names must agree in both
 * places. Because the imports sit inside functions, listing a route here does not itself load the
 * screen's module.
 */
import { route } from '@/core/navigation/defineRoute';
import type { MoveTrailerTaskRecord } from './moveTasks/types';

declare module '@/core/navigation/types' {
  interface RouteParams {
    TransferRegistration: undefined;
    TransferRecords: undefined;
    TrailerInfo: undefined;
    MoveTrailerTask: undefined;
    MoveTrailerTaskDetail: {
      task?: MoveTrailerTaskRecord | null;
      /** The list row as the driver saw it: changes since then are announced to him. */
      knownTask?: MoveTrailerTaskRecord;
    };
  }
}

export const trailersRoutes = [
  route('TransferRegistration', () => import('./registration/TransferRegistrationScreen')),
  route('TransferRecords', () => import('./registration/TransferRecordsScreen')),
  route('TrailerInfo', () => import('./info/TrailerInfoScreen')),
  route('MoveTrailerTask', () => import('./moveTasks/list/MoveTrailerTaskScreen')),
  route('MoveTrailerTaskDetail', () => import('./moveTasks/detail/MoveTrailerTaskDetailScreen')),
];
