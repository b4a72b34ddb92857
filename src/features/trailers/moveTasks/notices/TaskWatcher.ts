/*
 * Reads the detail of one task per cycle, compares it with the version and card held from before,
 * and draws a notice when the task was cancelled or its card changed. The task is the one given in
 * the options, else the one already followed, else one found through the remembered task and the
 * list. An open notice stops the cycles until it is acknowledged or the screen is blurred. Answers
 * can arrive after either has changed, so that is checked again after each request.
 */
import { dataOf, isSuccess } from '@/core/http/envelope';
import { currentSession } from '@/core/store/session';
import { steadyNow } from '@/platform/steadyClock';
import { selectMoveTrailerTaskPage, selectTaskDetail } from '../api';
import { hasStatus, versionOf } from '../rules';
import type { MoveTrailerTaskRecord, TaskId } from '../types';
import { type AdjustChange, type CardSnapshot, diffCard, pickCard } from './cardChanges';

/**
 * `record` is the state that `changes` led to, kept so that the acknowledgement hands over what
 * the notice was about.
 */
export type Notice = { kind: 'cancel' } | { kind: 'adjust'; changes: AdjustChange[]; record: MoveTrailerTaskRecord };

export interface WatchOptions {
  /** The one task to watch. Without it the watcher follows the first executing task of the list. */
  taskId?: TaskId;
  /**
   * The state to compare the first answer with. Its own id goes before `taskId`.
   */
  initialTask?: MoveTrailerTaskRecord;
  /** False spares the search of the list. */
  hasExecuting?: boolean;
  onAdjustAck?: (record: MoveTrailerTaskRecord) => void;
  onCancelAck?: () => void;
  /** Gets the record that is taken over without a notice, after the screen was covered. */
  onRealign?: (record: MoveTrailerTaskRecord) => void;
}

/**
 * The state last taken over; later answers are measured against it.
 */
interface WatchedTask {
  taskId?: TaskId;
  version: number;
  card: CardSnapshot;
}

const SILENT = { silentError: true };
const MEMORY_MS = 120_000;
/**
 * One page is read, so an executing task beyond this many rows is not found.
 */
const SEARCHED_ROWS = 100;

/** Shared by all watchers: a cancelled task leaves the list, so only this lets the list tell of its cancellation. */
let lastOpenedTask: { taskId: TaskId; ts: number; session: unknown } | undefined;

/**
 * Called again while the task is seen, which restarts its two minutes.
 */
function remember(taskId: TaskId | undefined) {
  if (taskId) lastOpenedTask = { taskId, ts: steadyNow(), session: currentSession() };
}

/**
 * Forgets the task once the session is another one or the time is up: at 119 999 ms it is still
 * given, at 120 000 ms no longer.
 */
function recall() {
  const { ts = 0, session } = lastOpenedTask ?? {};
  if (session !== currentSession() || steadyNow() - ts >= MEMORY_MS) lastOpenedTask = undefined;
  return lastOpenedTask?.taskId;
}

/** Finds out, one cycle at a time, whether the initiator has changed or cancelled the driver's task. */
export class TaskWatcher {
  private watched: WatchedTask | undefined;
  private notice: Notice | undefined;
  private focused = true;
  /**
   * Set on blur and kept until an answer has been taken over, so a cycle that fails in between
   * does not lose it.
   */
  private realign = false;

  constructor(
    private readonly options: { readonly current: WatchOptions },
    private readonly draw: (notice: Notice | undefined) => void,
  ) {
    const { taskId, initialTask } = options.current;
    if (initialTask) this.alignWatched({ ...initialTask, taskId: initialTask.taskId ?? taskId });
    remember(initialTask?.taskId ?? taskId);
  }

  focus() {
    this.focused = true;
  }

  /**
   * An adjustment hidden here does not come back, as its state is already held. A cancellation
   * found by `examine` does, since the next detail read still says so.
   */
  blur() {
    this.focused = false;
    this.realign = true;
    this.show(undefined);
  }

  async cycle() {
    if (this.notice) return;
    const target = this.options.current.taskId ?? this.watched?.taskId ?? (await this.findTarget());
    if (!target) return;
    const answer = await selectTaskDetail(target, SILENT);
    // The screen may have been blurred, or an overlapping cycle may have drawn a notice, while the
    // request was under way.
    if (isSuccess(answer) && this.mayNotify) this.examine(answer.data ?? {});
  }

  /**
   * The notice is cleared before the callbacks run, so cycles can go on. A cancelled task is also
   * forgotten, or the list would tell of it a second time; in list mode the next cycle then looks
   * for another task.
   */
  acknowledge() {
    const { notice } = this;
    const { onAdjustAck, onCancelAck } = this.options.current;
    if (!notice) return;
    this.show(undefined);
    if (notice.kind === 'adjust') return onAdjustAck?.(notice.record);
    lastOpenedTask = undefined;
    if (this.isListMode) this.watched = undefined;
    onCancelAck?.();
  }

  private get isListMode() {
    return !this.options.current.taskId;
  }

  private get mayNotify() {
    return this.focused && !this.notice;
  }

  private async findTarget() {
    await this.checkRemembered();
    // A cancellation just drawn for the remembered task ends the search here.
    if (!this.mayNotify || this.options.current.hasExecuting === false) return undefined;
    const answer = await selectMoveTrailerTaskPage({ page: 1, rows: SEARCHED_ROWS, queryData: { tabType: 1 } }, SILENT);
    const executing = dataOf(answer)?.rows?.find((row) => hasStatus(row, 'EXECUTING'));
    // The row becomes the state to compare with, so the detail read next in the same cycle can
    // already show a change.
    if (executing) this.alignWatched(executing);
    return executing?.taskId;
  }

  /**
   * A failed or unusable answer leaves the memory as it is, to be asked for again next cycle. A
   * task that is neither executing nor cancelled is forgotten without a notice.
   */
  private async checkRemembered() {
    const taskId = recall();
    if (!taskId) return;
    const answer = await selectTaskDetail(taskId, SILENT);
    if (!isSuccess(answer) || !this.mayNotify) return;
    if (hasStatus(answer.data, 'EXECUTING')) return remember(taskId);
    lastOpenedTask = undefined;
    if (hasStatus(answer.data, 'CANCELLED')) this.show({ kind: 'cancel' });
  }

  /**
   * The order of the cases matters: a cancellation is told even when a realignment is due, and a
   * realignment goes before the comparison, so changes made while the screen was covered raise no
   * notice.
   */
  private examine(record: MoveTrailerTaskRecord) {
    const { watched } = this;
    remember(record.taskId);
    if (watched && watched.taskId !== record.taskId) return;

    if (hasStatus(record, 'CANCELLED')) {
      this.show({ kind: 'cancel' });
    } else if (this.isListMode && !hasStatus(record, 'EXECUTING')) {
      this.watched = undefined;
    } else if (this.realign) {
      this.realign = false;
      this.alignWatched(record);
      this.options.current.onRealign?.(record);
    } else if (watched && versionOf(record) > watched.version) {
      const changes = diffCard(watched.card, pickCard(record));
      // Taken over even when the card is the same, and before the notice is drawn, so one change
      // is told once.
      this.alignWatched(record);
      if (changes.length > 0) this.show({ kind: 'adjust', changes, record });
    }
  }

  private alignWatched(record: MoveTrailerTaskRecord) {
    this.watched = { taskId: record.taskId, version: versionOf(record), card: pickCard(record) };
  }

  /**
   * Keeps the held notice and the drawn one in step; setting the field alone would stop the cycles
   * with nothing on screen.
   */
  private show(notice: Notice | undefined) {
    this.notice = notice;
    this.draw(notice);
  }
}
