import { type CallOptions, postJson } from '@/core/http/endpoints';
import { type Answer, type Page, SUCCESS } from '@/core/http/envelope';
import { STEP } from './rules';
import type {
  BindInfo,
  ExceptionOutcome,
  ExceptionReport,
  MoveTrailerTaskRecord,
  TaskCounters,
  TaskId,
  TaskPageQuery,
} from './types';

interface OfTask {
  taskId?: TaskId;
}

// For both checks only the data `false` means no.
export const checkMoveTrailerDriver = postJson<object, boolean>('/api/bindTrailer/checkMoveTrailerDriver');
export const checkMoveTrailerDriverWithLocation = postJson<object, boolean>(
  '/api/bindTrailer/checkMoveTrailerDriverWithLocation',
);

export const selectMoveTrailerTaskPage = postJson<TaskPageQuery, Page<MoveTrailerTaskRecord>>(
  '/api/bindTrailer/selectPage',
);
export const updateException = postJson<ExceptionReport, ExceptionOutcome>('/api/bindTrailer/updateException');
export const updateFinish = postJson<OfTask>('/api/bindTrailer/updateFinish');
/** An empty number with no photo clears the binding. */
export const updateTrailerInfo = postJson<OfTask & BindInfo>('/api/bindTrailer/updateTrailerInfo');

export const selectHome = () => postJson<object, TaskCounters>('/api/bindTrailer/selectHome')({});

export const selectTaskDetail = (taskId: TaskId | undefined, options?: CallOptions) =>
  postJson<OfTask, MoveTrailerTaskRecord>('/api/bindTrailer/selectTaskDetail')({ taskId }, options);

export const acceptTask = (taskId: TaskId | undefined) =>
  postJson<OfTask, MoveTrailerTaskRecord>('/api/bindTrailer/acceptTask')({ taskId });

/** A step's key travels as its name; anything else as it is. The data need not be a record. */
export function setStep(taskId: TaskId | undefined, step: number | string) {
  const targetStep = Object.entries(STEP).find(([, key]) => key === step)?.[0] ?? step;
  return postJson<OfTask & { targetStep: number | string }, MoveTrailerTaskRecord>('/api/bindTrailer/setStep')({
    taskId,
    targetStep,
  });
}

/** The driver gives his accepted task back. */
export const cancelProcess = (taskId: TaskId | undefined, cancelReason?: string) =>
  postJson<OfTask & { cancelReason?: string }>('/api/bindTrailer/cancelProcess')({
    taskId,
    ...(cancelReason && { cancelReason }),
  });

/** Succeeds without asking the server; a task is really accepted through `acceptTask`. */
export const acceptMoveTrailerTask = async (): Promise<Answer> => ({ code: SUCCESS });
