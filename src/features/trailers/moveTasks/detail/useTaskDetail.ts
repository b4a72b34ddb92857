import { useState } from 'react';
import { showCancelAlert } from '@/core/alerts';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { CallOptions } from '@/core/http/endpoints';
import { type Answer, dataOf, isSuccess } from '@/core/http/envelope';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import * as api from '../api';
import { STEP, toggleTarget, versionOf } from '../rules';
import type { BindInfo, ExceptionReport, MoveTrailerTaskRecord } from '../types';
import type { Feedback } from './FeedbackModal';

const SILENT = { silentError: true };

const bindingOf = ({ trailerId, platformImage }: MoveTrailerTaskRecord): BindInfo => ({
  trailerId: trailerId ?? '',
  platformImage: platformImage ?? [],
});
const NO_BINDING = bindingOf({});

/** The shown task and what the driver does to it. The step follows his own calls only, never a later record. */
export function useTaskDetail(opened: MoveTrailerTaskRecord) {
  const navigation = useAppNavigation();
  const [task, setTask] = useState(opened);
  const [step, setStep] = useState(opened.currentStep?.key ?? STEP.INIT);
  const [bindInfo, setBindInfo] = useState(() => bindingOf(opened));
  const [bindVisible, setBindVisible] = useState(false);
  const [feedbackVisible, setFeedbackVisible] = useState(false);
  const { taskId } = task;

  function show(record: MoveTrailerTaskRecord | null | undefined) {
    if (!record || typeof record !== 'object') return;
    setTask(record);
    if (record.trailerId || record.platformImage?.length) setBindInfo(bindingOf(record));
  }

  const refetch = async (options?: CallOptions) => show(dataOf(await api.selectTaskDetail(taskId, options)));
  const storeBinding = async (binding: BindInfo) => isSuccess(await api.updateTrailerInfo({ taskId, ...binding }));

  const [toggleStep] = useSingleFlight(async (row: number) => {
    const { target, clearsBinding } = toggleTarget(row, step);
    const answer = await api.setStep(taskId, target);
    if (!isSuccess(answer)) return;
    setStep(target);
    if (!clearsBinding || !(await storeBinding(NO_BINDING))) return show(answer.data);
    setBindInfo(NO_BINDING);
    await refetch(SILENT);
  });

  const [onAssetBound, isBinding] = useSingleFlight(async (trailerId: string, platformImage: string[]) => {
    const binding = { trailerId, platformImage };
    if (!(await storeBinding(binding))) return;
    if (step >= STEP.QR_BOUND) {
      setBindInfo(binding);
      await refetch(SILENT);
    } else {
      const answer = await api.setStep(taskId, STEP.QR_BOUND);
      if (!isSuccess(answer)) return;
      setStep(STEP.QR_BOUND);
      show(answer.data);
      setBindInfo(binding);
    }
    setBindVisible(false);
  });

  async function attemptReport(report: ExceptionReport): Promise<void> {
    const answer = await api.updateException(report);
    if (!isSuccess(answer)) return;
    if (!answer.data?.versionChanged) {
      setFeedbackVisible(false);
      return refetch();
    }
    show(answer.data.latestDetail);
    showCancelAlert(`${answer.data.message || '指令已被修改'}，是否继续提交？`, () =>
      sendReport({ ...report, forceSubmit: true }),
    );
  }
  const [sendReport, submitting] = useSingleFlight(attemptReport);

  const onFeedbackSubmit = ({ type, description, photoIds }: Feedback) =>
    void sendReport({
      taskId,
      version: versionOf(task),
      forceSubmit: false,
      exceptionType: type,
      exceptionImage: photoIds,
      exceptionDesc: description,
    });

  function leave() {
    if (navigation.isFocused()) smartGoBack(navigation);
  }

  const [leaveAfter, isLeaving] = useSingleFlight(async (send: () => Promise<Answer>) => {
    if (isSuccess(await send())) leave();
  });

  return {
    task,
    show,
    step,
    toggleStep,
    bindInfo,
    bindVisible,
    setBindVisible,
    onAssetBound,
    feedbackVisible,
    setFeedbackVisible,
    onFeedbackSubmit,
    submitting,
    leave,
    masked: isBinding || isLeaving,
    onCancelProcess: () => showCancelAlert('确定取消处理该任务吗？', () => leaveAfter(() => api.cancelProcess(taskId))),
    onFinishTask: () => showCancelAlert('确定完成该挪挂任务吗？', () => leaveAfter(() => api.updateFinish({ taskId }))),
  };
}
