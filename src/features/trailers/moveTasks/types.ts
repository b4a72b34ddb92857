import type { Id } from '@/core/id';

export type TaskId = Id;

export interface Keyed {
  key?: number;
  value?: string;
}

export interface MoveTrailerTaskRecord {
  taskId?: TaskId;
  moveType?: Keyed | null;
  /** The start and the target, joined by "->". */
  route?: string | null;
  priority?: Keyed | null;
  remark?: string | null;
  urgeCount?: number | null;
  createTime?: string | null;
  status?: Keyed | null;
  currentStep?: Keyed | null;
  /** Raised by the server whenever the task changes. */
  version?: number | null;
  locationName?: string | null;
  /** The asset code bound in the last step. */
  trailerId?: string | null;
  platformImage?: string[] | null;
  exceptionType?: Keyed | Keyed[] | null;
  exceptionDesc?: string | null;
  exceptionImage?: string[] | null;
  exceptionTime?: string | null;
}

export interface TaskCounters {
  waitingAcceptCount?: number | null;
  executingCount?: number | null;
}

/** By time since publication, by priority, by number of urges. */
export type SortType = 2 | 3 | 4;

export interface TaskPageQuery {
  page: number;
  /** The page size. */
  rows: number;
  queryData: { tabType: 1; sortType?: SortType };
}

export interface BindInfo {
  trailerId: string;
  platformImage: string[];
}

/** What the driver enters of an exception. */
export interface ExceptionFields {
  /** The name of an exception type. */
  exceptionType: string;
  exceptionImage: string[];
  exceptionDesc: string;
}

export interface ExceptionReport extends ExceptionFields {
  taskId?: TaskId;
  /** Of the record that the driver was looking at. */
  version: number;
  forceSubmit: boolean;
}

export interface ExceptionOutcome {
  /** The task changed after the report's `version`, and the report was not taken. */
  versionChanged?: boolean;
  latestDetail?: MoveTrailerTaskRecord | null;
  message?: string | null;
}
