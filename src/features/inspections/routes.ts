/*
 * Declares the inspection screens and the params each one takes. Every kind in KINDS contributes
 * six routes through the flatMap, all served by the same screens, which tell the kind from the
 * route name. Screens are given as import functions, so a module is not loaded until its function
 * is called.
 */
import type { EnumRecord } from '@/core/enums';
import { route } from '@/core/navigation/defineRoute';
import { KINDS, type KindRoute } from './kinds';
import type { InspectionId } from './types';
import type { CarCheckParams } from './vehicleCheck/types';

/**
 * A list or a form can open without params. Submitting needs the ids of the drafts, and handling
 * needs the record and its mode.
 */
type KindRouteParams = Record<KindRoute<'list'>, { fleetName?: string } | undefined> &
  Record<KindRoute<'drafts' | 'history'>, undefined> &
  Record<KindRoute<'form'>, { carTrailerId?: string } | undefined> &
  Record<KindRoute<'submit'>, { tempIdList: InspectionId[] }> &
  Record<KindRoute<'handle'>, { checkId: InspectionId; checkStatus: EnumRecord }>;

/**
 * Merges these routes into the app's own RouteParams, so their names and params are checked
 * wherever that type is used.
 */
declare module '@/core/navigation/types' {
  interface RouteParams extends KindRouteParams {
    CarCheck: CarCheckParams;
    Inspection: undefined;
  }
}

export const inspectionsRoutes = [
  route('CarCheck', () => import('./vehicleCheck/CarCheckScreen')),
  route('Inspection', () => import('./InspectionScreen')),
  ...KINDS.flatMap(({ routes }) => [
    route(routes.list, () => import('./records/RecordTabsScreen')),
    route(routes.history, () => import('./records/HistoryScreen')),
    route(routes.drafts, () => import('./drafts/DraftsScreen')),
    route(routes.form, () => import('./questionnaire/QuestionnaireScreen')),
    route(routes.submit, () => import('./submission/SubmissionScreen')),
    route(routes.handle, () => import('./handling/HandlingScreen')),
  ]),
];
