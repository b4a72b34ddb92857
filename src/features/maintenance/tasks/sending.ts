import { Autosaves } from '@/core/autosave/Autosaves';
import { type Answer, dataOf, isAnswered, SUCCESS } from '@/core/http/envelope';
import { ARRIVED } from '@/core/send/useSend';
import * as api from './api';
import { holdsReport } from './report/rules';
import { isReported } from './rules';
import type { MaintainTask, TaskRef, TaskSubmission } from './types';

/**
 * A call without an answer has succeeded if the task shows its effect. It is asked here, and not by the sender alone, since
 * the autosaves must know too: none follows a report that has arrived.
 */
const findingOut =
  <Body extends TaskRef>(send: (body: Body) => Promise<Answer>, isDone: (task: MaintainTask, body: Body) => boolean) =>
  async (body: Body): Promise<Answer> => {
    const answer = await send(body);
    if (isAnswered(answer)) return answer;
    const task = dataOf(await api.selectId({ carMaintainId: body.carMaintainId }));
    return task && isDone(task, body) ? { code: SUCCESS, message: ARRIVED } : answer;
  };

export const taskSaves = new Autosaves(findingOut(api.updateEnd, holdsReport), ({ carMaintainId }) => carMaintainId);

const submit = findingOut(api.updateEndPresent, isReported);

export const reportTask = (report: TaskSubmission) => taskSaves.submit(report.carMaintainId, () => submit(report));
