/*
 * Gives defineSamples the trailer screens, some with buttons to press once they are open. The task
 * detail gets its parameters from a function, as its task has to be taken from the backend's state
 * and altered there first.
 */
import {
  changeTask,
  moveExceptions,
  moveStatus,
  moveSteps,
  moveTaskState,
} from '../../devserver/features/trailers/moveTaskState';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  TrailerInfo: { presses: ['按所在分拨查询'] },
  TransferRegistration: {},
  TransferRecords: {},
  // It asks again by itself.
  MoveTrailerTask: { needsNoAnswer: true },
  MoveTrailerTaskDetail: {
    presses: ['去绑定挂车资产码', '收起', '反馈异常'],
    // Puts the first task into execution, with a step done and an exception reported, so that the
    // screen has all of this to show. If there are no tasks, `task` stays undefined and nothing is
    // changed.
    params(backend) {
      const [task] = backend.use(moveTaskState).tasks;
      const progress = { status: moveStatus.EXECUTING, driver: 'driver01', currentStep: moveSteps.CONNECTED };
      const exception = { exceptionType: moveExceptions.PLATFORM_TAKEN, exceptionTime: backend.clock.time() };
      return { task: task && changeTask(task, { ...progress, ...exception }) };
    },
  },
});
