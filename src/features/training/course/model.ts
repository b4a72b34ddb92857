/*
 * Keeps the state of online and on-site training and the effects that load and report it. An
 * effect typically calls the API, checks the answer, updates the state and returns the answer so
 * that the caller can react too. Loads that can overtake one another ask `isCurrent` after
 * awaiting, so a superseded answer is returned but not stored. Lists, the open course and the
 * evaluation form are guarded separately.
 */
import { createLatest, latestOnly } from '@/core/async/latestOnly';
import { isStartedQuietly } from '@/core/async/quietly';
import { type Answer, dataOf, hasData, isSuccess, type Page } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import type {
  CheckInQuery,
  CheckInRecord,
  Course,
  CourseId,
  CourseListLabel,
  CourseRow,
  Evaluation,
  SceneCourseRow,
  StudyMode,
  StudyReport,
  TrainingPlan,
  WaitingEvaluation,
  ZoneCourse,
} from './types';

/**
 * `page` counts from 1 and defaults to it, which makes a call without a page a reload.
 */
interface ListPayload {
  page?: number;
  pageSize: number;
  label: CourseListLabel;
}

/**
 * Maps a list label to the state keys of its rows and its count.
 */
const ONLINE_LISTS = {
  waitLearn: { rows: 'unfinishList', total: 'unfinish' },
  alreadyFinish: { rows: 'finishList', total: 'finish' },
} as const;

/**
 * Page 1 replaces the held rows and a later page is appended: [a, b] with page 2 of [c] gives [a,
 * b, c]. Missing rows count as none.
 */
const withPage = <Row>(held: Row[], page: number, { rows }: Page<Row>) => [
  ...(page === 1 ? [] : held),
  ...(rows ?? []),
];

/**
 * Stays silent when there is no answer or it has no message.
 */
function warn(answer: Answer) {
  if (answer?.message) toast.warning(answer.message);
}

/** Online and on-site courses, and the home screen's two prompts about them. */
export const training = defineModel('training', {
  state: {
    unfinishList: [] as CourseRow[],
    finishList: [] as CourseRow[],
    localTrainingList: [] as SceneCourseRow[],
    total: { finish: 0, unfinish: 0, localTraining: 0 },
    /** The course being studied. */
    curseInfo: {} as Course,
    studyDriverList: [] as string[],
    countInfo: {} as CheckInRecord,
    /** In the order of the evaluation's four questions. */
    inputScore: [0, 0, 0, 0],
    inputContent: '',
    refreshEvaluatePage: false,
    needEvaluateData: [] as WaitingEvaluation[],
    trainingPlanData: [] as TrainingPlan[],
    zoneData: [] as ZoneCourse[],
    needEvaluateId: 0,
    needEvaluateTitle: '',
  },
  effects: ({ update, getState }) => {
    // One guard for each list, so that loading one tab does not invalidate a load of another.
    // Within a list, a reload outdates a page that is still on its way.
    const beginLoad = { waitLearn: createLatest(), alreadyFinish: createLatest(), localTraining: createLatest() };
    const beginEvaluationLoad = createLatest();

    // Without names in the answer the held list stays as it is.
    const selectDriverByFleet = latestOnly(async (query: { courseId: CourseId }, isCurrent) => {
      const names = dataOf(await api.selectDriverByFleet(query));
      if (names && isCurrent()) update({ studyDriverList: names });
    });

    return {
      selectDriverByFleet,

      async selectExamResultPage({ page = 1, pageSize, label }: ListPayload) {
        const isCurrent = beginLoad[label]();
        const answer = await api.selectPage({ page, pageSize, queryData: { label } });
        // The label check also narrows the type: ONLINE_LISTS has no entry for 'localTraining'.
        if (hasData(answer) && isCurrent() && label !== 'localTraining') {
          const { rows, total } = ONLINE_LISTS[label];
          // Rows and totals are read after the await, so a count that another list stored in the
          // meantime is kept.
          update({
            [rows]: withPage(getState()[rows], page, answer.data),
            total: { ...getState().total, [total]: answer.data.total ?? 0 },
          });
        }
        return answer;
      },

      async selectScenePage({ page = 1, pageSize, label }: ListPayload) {
        const isCurrent = beginLoad[label]();
        const isLocal = label === 'localTraining';
        // A label other than 'localTraining' is sent as a filter, but its answer is only returned,
        // not stored.
        const answer = await api.selectScenePage({ page, pageSize, queryData: isLocal ? {} : { label } });
        if (hasData(answer) && isCurrent() && isLocal) {
          update({
            localTrainingList: withPage(getState().localTrainingList, page, answer.data),
            total: { ...getState().total, localTraining: answer.data.total ?? 0 },
          });
        }
        return answer;
      },

      selectById: latestOnly(async (query: { courseId: CourseId; type?: string; studyMode: StudyMode }, isCurrent) => {
        const { courseId, type, studyMode } = query;
        // A branch course has an endpoint of its own; any other type, undefined included, uses the
        // general one.
        const answer = await (type === 'branch'
          ? api.selectZoneById({ zoneCourseId: courseId, studyMode })
          : api.selectById({ courseId, studyMode }));
        if (!hasData(answer) || !isCurrent()) return answer;
        // Replaces the whole record, so no field of the previous course lingers.
        update({ curseInfo: answer.data });
        // Awaited, so the effect ends only after the driver names have been dealt with too.
        await selectDriverByFleet({ courseId });
        return answer;
      }),

      // `type` is taken out here and does not reach the server.
      async recordStudy({ type: _, ...report }: StudyReport & { type?: string }) {
        const answer = await api.updateInfoById(report);
        if (!isSuccess(answer)) warn(answer);
        const { curseInfo } = getState();
        // The answer may be a late one, for a course that has been closed since.
        if (isSuccess(answer) && report.studySumTime && String(curseInfo.courseId) === String(report.courseId)) {
          // Only the study time changes, and the rest of the course is kept. A report without a
          // time, or with the number 0, does not get here.
          update({ curseInfo: { ...curseInfo, studySumTime: report.studySumTime } });
        }
        return answer;
      },

      selectInfoById: latestOnly(async (query: CheckInQuery, isCurrent) => {
        const answer = await api.selectInfoById(query);
        if (hasData(answer) && isCurrent()) update({ countInfo: answer.data });
        return answer;
      }),

      // Loads a stored evaluation into the same two fields that the form edits, which is why an
      // outdated answer must neither be stored nor announced.
      async selectEvaluateById(query: { courseInfoId: CourseId }) {
        const isCurrent = beginEvaluationLoad();
        // Taken before the await and used at the end: a load flagged here still fills the form but
        // shows no toast.
        const isUnasked = isStartedQuietly();
        const answer = await api.selectEvaluateById(query);
        if (!isCurrent()) return answer;
        if (hasData(answer)) {
          const { adviceRemark, satisfactionNum, effectiveNum, specialNum, understandNum } = answer.data;
          // The order of this array ties the scores to the questions. Missing scores become 0: an
          // answer with only `satisfactionNum` 25 gives [25, 0, 0, 0].
          const inputScore = [satisfactionNum, effectiveNum, specialNum, understandNum].map((score) => score ?? 0);
          update({ inputContent: adviceRemark ?? '', inputScore });
        }
        if (isUnasked) return answer;
        if (!isSuccess(answer)) warn(answer);
        else if (answer.message) toast.success(answer.message);
        return answer;
      },

      /** A late answer would otherwise fill in the evaluation that is opened next. */
      abandonEvaluationLoad: async () => void beginEvaluationLoad(),

      // Leaves the entries in the state, so a refused evaluation can be sent again.
      async saveEvaluate(evaluation: Evaluation) {
        const answer = await api.saveEvaluate(evaluation);
        if (!isSuccess(answer)) warn(answer);
        return answer;
      },

      async selectListZone() {
        const answer = await api.selectListZone({});
        if (hasData(answer)) update({ zoneData: answer.data });
        return answer;
      },

      async selectTrainingPlan() {
        const answer = await api.selectTrainingPlan();
        if (!isSuccess(answer)) return;
        // Holds one plan at most. An answer without data, or with a null `locationName`, empties
        // the list, while a failed request keeps the earlier plan.
        update({ trainingPlanData: answer.data && answer.data.locationName !== null ? [answer.data] : [] });
      },

      async selectNeedEvaluate() {
        const answer = await api.selectNeedEvaluate();
        if (!isSuccess(answer)) return;
        // Same rule as for the plan, with `zoneCourseName` as the field whose null means that
        // nothing is waiting.
        update({ needEvaluateData: answer.data && answer.data.zoneCourseName !== null ? [answer.data] : [] });
      },
    };
  },
});
