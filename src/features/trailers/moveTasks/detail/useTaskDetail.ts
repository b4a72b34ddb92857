/*
 * Holds the state of an opened task and turns the driver's actions into calls: moving the step,
 * binding a trailer, reporting an exception, giving the task back and finishing it. Records from
 * answers go through show, which updates both the screen and the ref that reports read, while the
 * step is set apart from them. When a step or binding call fails without an answer, the task is
 * read again, since the server may have carried the call out.
 */
import { useRef, useState } from 'react';
import { askToConfirm, showCancelAlert } from '@/core/alerts';
import { byBody } from '@/core/async/singleFlight';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { CallOptions } from '@/core/http/endpoints';
import { type Answer, dataOf, isAnswered, isSuccess, NOT_DONE } from '@/core/http/envelope';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import * as api from '../api';
import { hasStatus, STEP, toggleTarget, versionOf } from '../rules';
import type { BindInfo, ExceptionFields, ExceptionOutcome, ExceptionReport, MoveTrailerTaskRecord } from '../types';

const SILENT = { silentError: true };

const bindingOf = ({ trailerId, platformImage }: MoveTrailerTaskRecord): BindInfo => ({
  trailerId: trailerId ?? '',
  platformImage: platformImage ?? [],
});
/**
 * Serves both as the cleared state on screen and as the body that clears the binding on the
 * server.
 */
const NO_BINDING = bindingOf({});

/** The shown task and what the driver does to it. The step follows his own calls only, never a later record. */
export function useTaskDetail(opened: MoveTrailerTaskRecord) {
  const navigation = useAppNavigation();
  const [task, setTask] = useState(opened);
  const [step, setStep] = useState(opened.currentStep?.key ?? STEP.INIT);
  const [bindInfo, setBindInfo] = useState(() => bindingOf(opened));
  const [bindVisible, setBindVisible] = useState(false);
  const [feedbackVisible, setFeedbackVisible] = useState(false);
  /** For a report, which names the version that it was made from. */
  const latest = useRef({ task: opened, isOutdated: false }).current;
  const { taskId } = task;

  function show(record: MoveTrailerTaskRecord | null | undefined) {
    // An answer may carry no record, and the task on screen then stays as it is.
    if (!record || typeof record !== 'object') return;
    latest.task = record;
    setTask(record);
    // A record without trailer and photos does not wipe the binding on screen. Clearing is done by
    // changeStep and readProgress, which set the binding directly.
    if (record.trailerId || record.platformImage?.length) setBindInfo(bindingOf(record));
  }

  async function refetch(options?: CallOptions) {
    const answer = await api.selectTaskDetail(taskId, options);
    // Stays true until a later read is answered. Meanwhile a report reads the task again first,
    // and a failed finish or hand-back checks whether the task is over.
    latest.isOutdated = !isAnswered(answer);
    show(dataOf(answer));
    return answer;
  }

  /** After a lost answer it is the server that knows how far he has come. */
  async function readProgress() {
    const answer = await refetch(SILENT);
    const record = dataOf(answer);
    if (record) {
      // Unlike show, this lets a fetched record move the step, because after a lost answer the
      // local step may be behind. The binding is replaced even by an empty one for the same
      // reason.
      setStep(record.currentStep?.key ?? STEP.INIT);
      setBindInfo(bindingOf(record));
    }
    return answer;
  }
  const saving = {
    mark: HARMLESS_TWICE,
    tell: '',
    // An answered failure reads nothing, because the server has said that the call did not
    // succeed. Just an unanswered one goes on to readProgress.
    onFailed: (answer: Answer) => void (isAnswered(answer) || readProgress()),
  };

  async function changeStep({ target, clearsBinding }: ReturnType<typeof toggleTarget>): Promise<Answer> {
    const answer = await api.setStep(taskId, target);
    if (!isSuccess(answer)) return answer;
    setStep(target);
    const clearing = clearsBinding ? await api.updateTrailerInfo({ taskId, ...NO_BINDING }) : undefined;
    // Two cases end here. If nothing had to be cleared, clearing is undefined and the answer of
    // setStep is the result. If the clearing failed, its answer is returned as a failure, although
    // the step has already moved.
    if (!isSuccess(clearing)) {
      show(answer.data);
      return clearsBinding ? clearing : answer;
    }
    setBindInfo(NO_BINDING);
    // The record from setStep predates the clearing, so the task is read once more to show both
    // changes.
    await refetch(SILENT);
    return clearing;
  }
  const [toggleStep, isToggling] = useSend(changeStep, {
    ...saving,
    // Turns the tapped row and the current step into the target that changeStep receives.
    prepare: (row: number) => toggleTarget(row, step),
    record: () => taskId,
  });

  const isBound = step >= STEP.QR_BOUND;
  async function bind(binding: BindInfo): Promise<Answer> {
    const stored = await api.updateTrailerInfo({ taskId, ...binding });
    // The binding is stored before the step is raised, so a failed store never leads to QR_BOUND.
    // A task that is already bound gets the new data and keeps its step on the server.
    if (!isSuccess(stored) || isBound) return stored;
    const answer = await api.setStep(taskId, STEP.QR_BOUND);
    if (isSuccess(answer)) show(answer.data);
    return answer;
  }
  const [onAssetBound, isBinding] = useSend(bind, {
    ...saving,
    onDone(_, binding) {
      setStep(STEP.QR_BOUND);
      setBindInfo(binding);
      setBindVisible(false);
      // A first binding has shown the record from setStep's answer. A changed binding made no such
      // call, so the new record is fetched here.
      if (isBound) void refetch(SILENT);
    },
  });

  async function attemptReport(report: ExceptionReport): Promise<Answer<ExceptionOutcome>> {
    const answer = await api.updateException(report);
    const { versionChanged, latestDetail, message } = dataOf(answer) ?? {};
    if (!versionChanged) return answer;
    // The newer record is on screen before the question is asked, so the driver can decide with it
    // in view. If he agrees, the same report goes out again with its old version and forceSubmit
    // true; if not, the result is NOT_DONE.
    show(latestDetail);
    if (!(await askToConfirm(`${message || '指令已被修改'}，是否继续提交？`))) return NOT_DONE;
    return attemptReport({ ...report, forceSubmit: true });
  }
  const [reportException, isReporting] = useSingleFlight(async (fields: ExceptionFields) => {
    // His own unanswered call has raised the version too, which is no change of the initiator's.
    if (latest.isOutdated) await readProgress();
    // The version comes from the ref and not from task: readProgress has just updated the ref,
    // while this closure still holds the task of an earlier render.
    return attemptReport({ taskId, version: versionOf(latest.task), forceSubmit: false, ...fields });
  }, byBody);

  function leave() {
    // An answer can arrive after the driver has moved to another screen, and going back then would
    // close that one instead.
    if (navigation.isFocused()) smartGoBack(navigation);
  }

  /** A task that he does not run any more has nothing to offer here, whoever has ended it. */
  async function leaveIfOver(answer: Answer) {
    // An answered failure with a current record leaves the driver on the screen. Otherwise the
    // task is read, and he leaves if it has a status other than EXECUTING; if the read brings no
    // record, he stays.
    if (isAnswered(answer) && !latest.isOutdated) return;
    const held = dataOf(await refetch(SILENT));
    if (held && !hasStatus(held, 'EXECUTING')) leave();
  }

  const leaving = {
    mark: HARMLESS_TWICE,
    tell: '',
    onDone: leave,
    onFailed: (answer: Answer) => void leaveIfOver(answer),
  };
  const [giveBack, isGivingBack] = useSend(api.cancelProcess, leaving);
  const [finish, isFinishing] = useSend(api.updateFinish, leaving);

  return {
    task,
    show,
    refetch,
    step,
    toggleStep,
    bindInfo,
    bindVisible,
    setBindVisible,
    onAssetBound,
    feedbackVisible,
    setFeedbackVisible,
    reportException,
    isReporting,
    leave,
    masked: isToggling || isBinding || isGivingBack || isFinishing,
    onCancelProcess: () => showCancelAlert('确定取消处理该任务吗？', () => giveBack(taskId)),
    onFinishTask: () => showCancelAlert('确定完成该挪挂任务吗？', () => finish({ taskId })),
  };
}
