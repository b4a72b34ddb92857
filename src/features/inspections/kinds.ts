/*
 * Describes the three kinds of inspection as constant records of texts, type names, draft
 * descriptions and routes. The kinds share their screens, which find the right record with
 * `kindOf(route.name)` and take titles, request types and next routes from it. Because of `as
 * const` the types below are derived from the literal values, so a kind added to `KINDS` widens
 * them too.
 */
import {
  ALCOHOL_INSPECTION,
  ALCOHOL_INSPECTION_CHECK,
  CAR_TRAILER_INSPECTION,
  CHECK_CAR_TRAILER_INSPECTION,
  DORMITORY_INSPECTION,
  DORMITORY_INSPECTION_CHECK,
} from '@/core/enums';
import type { DescribedDraft } from './types';

const car = {
  id: 'car',
  title: '车辆巡检',
  motto: '保障车辆安全你我有责',
  businessType: CAR_TRAILER_INSPECTION.name,
  dataType: CHECK_CAR_TRAILER_INSPECTION.name,
  /** The list, record and handling calls take a vehicle for granted. */
  recordDataType: undefined,
  addLabel: '+ 添加巡检车辆',
  // The title is more than a text: `isOfSameObject` compares titles to tell whether a stored draft
  // is about the same vehicle.
  describeDraft: (draft: DescribedDraft) => ({ title: draft.carTrailerId, subtitle: draft.reviewedFleetName }),
  routes: {
    list: 'CarInspection',
    drafts: 'AddInspection',
    form: 'CarForm',
    submit: 'SubmitInspection',
    handle: 'CarHandleForm',
    history: 'CarInspectionHistory',
  },
} as const;

const dorm = {
  id: 'dorm',
  title: '宿舍巡检',
  motto: '干净卫生的宿舍，保障好的睡眠',
  businessType: DORMITORY_INSPECTION.name,
  dataType: DORMITORY_INSPECTION_CHECK.name,
  recordDataType: DORMITORY_INSPECTION_CHECK.name,
  addLabel: '+ 添加巡检宿舍',
  describeDraft: (draft: DescribedDraft) => ({ title: draft.roomNumber, subtitle: draft.centerName }),
  routes: {
    list: 'DormInspection',
    drafts: 'AddDormInspection',
    form: 'DormForm',
    submit: 'SubmitDormInspection',
    handle: 'DormHandleForm',
    history: 'DormInspectionHistory',
  },
} as const;

const alcohol = {
  id: 'alcohol',
  title: '酒精巡检',
  motto: '开车不饮酒，饮酒不开车',
  businessType: ALCOHOL_INSPECTION.name,
  dataType: ALCOHOL_INSPECTION_CHECK.name,
  recordDataType: ALCOHOL_INSPECTION_CHECK.name,
  addLabel: '+ 添加巡检对象',
  // A missing part becomes an empty string, but the space stays: without a name, the number 12
  // gives " 12".
  describeDraft: (draft: DescribedDraft) => ({
    title: `${draft.driverName ?? ''} ${draft.driverEmpId ?? ''}`,
    subtitle: draft.reviewedFleetName,
  }),
  routes: {
    list: 'AlcoholInspection',
    drafts: 'AddAlcoholInspection',
    form: 'AlcoholForm',
    submit: 'SubmitAlcoholInspection',
    handle: 'AlcoholHandleForm',
    history: 'AlcoholInspectionHistory',
  },
} as const;

export const KINDS = [car, dorm, alcohol] as const;

export type InspectionKind = (typeof KINDS)[number];
export type KindId = InspectionKind['id'];

type Step = keyof InspectionKind['routes'];

/** The three routes, one for each kind, that share the screen of a step. */
export type KindRoute<S extends Step = Step> = InspectionKind['routes'][S];

/**
 * Looks the name up among the routes of each kind, so 'DormForm' gives `dorm`. A route name must
 * belong to one kind only, as the first match wins. The parameter type admits just the listed
 * names; `car` is the fallback for a string that got past it.
 */
export const kindOf = (route: KindRoute): InspectionKind =>
  KINDS.find(({ routes }) => Object.values<string>(routes).includes(route)) ?? car;
