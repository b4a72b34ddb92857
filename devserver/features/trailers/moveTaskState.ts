/*
 * Holds the trailer move tasks, the people who take part and the coded values for a task's state.
 * All tasks start waiting, with no driver and at version 1. Changes go through changeTask, which
 * alters the shared object and raises the version, so that a reader can tell whether the task has
 * moved on since.
 */
import type { MoveTrailerTaskRecord } from '@/features/trailers/moveTasks/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { defineEnum, type EnumRecord } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';

const moveTypes = defineEnum(90200, { MOVE_IN: '挪入', MOVE_OUT: '挪出' });
const priorities = defineEnum(90300, { URGENT: '紧急', NORMAL: '一般', LOW: '较低' });

/**
 * Steps of a task being carried out, separate from its status. A task can be finished only at
 * QR_BOUND.
 */
export const moveSteps = defineEnum(90500, {
  INIT: '未开始',
  CONNECTED: '已连挂',
  PLATFORM_BOUND: '已到月台',
  QR_BOUND: '已绑定',
});
export const moveStatus = defineEnum(90600, {
  WAITING: '待接受',
  EXECUTING: '执行中',
  FINISHED: '已完成',
  CANCELLED: '已取消',
});
export const moveExceptions = defineEnum(90700, {
  PLATFORM_TAKEN: '月台占用',
  TRAILER_FAULT: '挂车故障',
  TRAILER_MISSING: '找不到挂',
  OTHER: '其他',
});

/**
 * The version is required here because it is compared with the one a client last saw.
 */
export interface MoveTask extends MoveTrailerTaskRecord {
  taskId: number;
  version: number;
  createTime: string;
  /** The login name of the driver who has accepted it. */
  driver?: string;
}

/** Every change raises the version. Tests call this to act as the initiator. */
export const changeTask = (task: MoveTask, changes: Partial<MoveTask>): MoveTask =>
  Object.assign(task, changes, { version: task.version + 1 });

export const moveTaskState = defineState(({ clock }) => ({
  /** The login names of those who take part in the moves. */
  crew: drivers.map(({ empId }): string => empId),
  tasks: times(13, (index): MoveTask => {
    // A fresh array for each task, so reversing it in place below affects no other.
    const places = [`${cycle(['A', 'B', 'C'], index)}区停车位${index + 3}`, `${index + 11}号月台`];
    // True for the indexes 1, 4, 7 and 10. Index 1 runs from the dock to the parking space,
    // 12号月台->B区停车位4, while index 0 goes the other way, A区停车位3->11号月台.
    const isMoveOut = index % 3 === 1;
    // Ids run from 7001 to 7013. Creation times go back with the index, from 8 minutes ago to 320,
    // so sorting by oldest first turns the list round.
    return {
      taskId: 7001 + index,
      version: 1,
      locationName: centres.shanghai.name,
      moveType: isMoveOut ? moveTypes.MOVE_OUT : moveTypes.MOVE_IN,
      route: (isMoveOut ? places.reverse() : places).join('->'),
      priority: cycle<EnumRecord>([priorities.URGENT, priorities.NORMAL, priorities.LOW, priorities.NORMAL], index),
      remark: cycle(['杭州线待装车，请优先处理', '', '挂车尾门朝向月台'], index),
      urgeCount: cycle([2, 0, 1, 0, 3], index),
      createTime: clock.time(-8 - index * 26, 'minute'),
      status: moveStatus.WAITING,
      currentStep: moveSteps.INIT,
    };
  }),
}));
