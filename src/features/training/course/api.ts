/*
 * Binds the course endpoints to typed functions and keeps no state. The training model wraps most
 * of them and stores their answers, while the assessment and evaluation screens also call a lookup
 * directly to compare the server's record with what was sent.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  CheckInQuery,
  CheckInRecord,
  Course,
  CourseId,
  CourseRow,
  Evaluation,
  SceneCourse,
  SceneCourseRow,
  StudyMode,
  StudyReport,
  TrainingPlan,
  WaitingEvaluation,
  ZoneCourse,
} from './types';

/**
 * The label picks the list; the model leaves it out for the on-site list, so `queryData` is then
 * empty.
 */
interface ListQuery {
  page: number;
  pageSize: number;
  queryData: { label?: string };
}

/**
 * Given to the two requests behind the home screen's prompts, whose failures the model also passes
 * over without a warning.
 */
const silent = { silentError: true };

export const selectPage = postJson<ListQuery, Page<CourseRow>>('/api/appCourse/selectPage');
export const selectScenePage = postJson<ListQuery, Page<SceneCourseRow>>('/api/appCourse/selectScenePage');
export const selectById = postForm<{ courseId: CourseId; studyMode: StudyMode }, Course>('/api/appCourse/selectById');
/**
 * Takes the id under another key than `selectById` but yields the same Course type, so the model
 * can keep either answer in `curseInfo`.
 */
export const selectZoneById = postJson<{ zoneCourseId: CourseId; studyMode: StudyMode }, Course>(
  '/api/appCourse/selectZoneById',
);
export const selectDriverByFleet = postForm<{ courseId: CourseId }, string[]>('/api/appCourse/selectDriverByCourseId');
export const updateInfoById = postJson<StudyReport>('/api/appCourse/updateInfoById');
export const selectInfoById = postJson<CheckInQuery, CheckInRecord>('/api/appCourse/selectInfoById');
export const selectListZone = postJson<Record<string, never>, ZoneCourse[]>('/api/appCourse/selectListZone');
export const selectSceneDetailById = postForm<{ courseInfoId: CourseId }, SceneCourse>(
  '/api/appCourse/selectSceneById',
);
export const selectEvaluateById = postForm<{ courseInfoId: CourseId }, Evaluation>('/api/appCourse/selectEvaluate');
export const saveEvaluate = postJson<Evaluation>('/api/appCourse/updateEvaluate');
export const selectNeedEvaluate = postJson<void, WaitingEvaluation>('/api/appCourse/selectSceneStaging', silent);
export const selectTrainingPlan = postJson<void, TrainingPlan>(
  '/api/courseZone/trainingPlan/selectTrainingPlan',
  silent,
);
/** Code 1 means that the position is at the venue. */
export const selectSingIn = postJson<{ address?: string; lat: number; lon: number }>('/api/driverAppPub/selectSingIn');
