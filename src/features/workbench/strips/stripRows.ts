/*
 * Turns orders, training plans and evaluations into the one row shape that the strips draw, with
 * finished texts and a press that navigates.
 */
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { navigate } from '@/core/navigation/root';
import type { mineTask } from '@/features/tasks/model';
import { training } from '@/features/training/course/model';
import type { TrainingPlan, WaitingEvaluation } from '@/features/training/course/types';

export interface StripRow {
  key: string;
  first: string;
  second: string;
  /** In red, after the second line. */
  note?: string;
  action: string;
  open(): void;
}

/**
 * Taken from the model's state, so it follows the list's type. The type-only import adds no
 * runtime dependency.
 */
type Order = ReturnType<typeof mineTask.getState>['onWayOrderData'][number];

const MINUTE = 'YYYY-MM-DD HH:mm';

export const taskRow = ({ id, actualSchedule, plannedSchedule, plannedStartTime }: Order): StripRow => ({
  key: String(id),
  first: actualSchedule || plannedSchedule || '',
  second: `计划发车：${formatTime(plannedStartTime, SHOWN_TIME) ?? ''}`,
  action: '任务中',
  open: () => navigate('TaskDetail', { title: '行程中', id, isView: false }),
});

/**
 * A plan on 5 March from 09:00 to 11:30 reads '03-05 09:00~11:30'. `join` writes an undefined part
 * as empty text.
 */
export const trainingRow = (plan: TrainingPlan): StripRow => ({
  key: 'plan',
  first: [plan.locationName, plan.coursePlace, plan.zoneCourseName].join('-'),
  second: [formatTime(plan.courseStartTime, 'MM-DD HH:mm'), formatTime(plan.courseEndTime, 'HH:mm')].join('~'),
  note: ' 现场安全培训',
  action: '培训签到',
  open: () => navigate('Training'),
});

export const evaluationRow = ({
  courseInfoId,
  zoneCourseName,
  waitCount,
  courseStartTime,
  courseEndTime,
}: WaitingEvaluation): StripRow => ({
  key: String(courseInfoId),
  first: `${zoneCourseName ?? ''} (待评价${waitCount ?? ''}条)`,
  second: [formatTime(courseStartTime, MINUTE), formatTime(courseEndTime, MINUTE)].join('-'),
  action: '去评价',
  open() {
    // Clears the scores and text held in the training model before the form opens, so that input
    // for another course does not show up in this one.
    training.update({ inputScore: [], inputContent: '' });
    navigate('TrainingCommit', {
      courseInfoId,
      type: 'WAIT_EVALUATE',
      title: zoneCourseName ?? '',
      fromWhichPage: 'home',
    });
  },
});
