/*
 * Polls for the photos of an action while `jamEvidencePolling` is set in the model, and announces
 * the start and the outcome by toast and speech. That flag is the only switch: it turns on the
 * time limit and the polling, and `stopPolling` clears it after an outcome or at the limit.
 * Reaching the limit announces nothing.
 */
import { useEffect, useRef } from 'react';
import { QelAmapNavi } from '@/core/bridges/navi';
import { useEvent } from '@/core/hooks/useEvent';
import { isSuccess } from '@/core/http/envelope';
import { useSpeechQueue } from '@/core/speech/useSpeechQueue';
import { useModel } from '@/core/store/hooks';
import { usePhotoStatePolling } from '@/features/navigation/jam/usePhotoStatePolling';
import { naviOnWay } from '@/features/navigation/model';
import { JAM_OBTAINED, JAM_POLL_LIMIT_MS, JAM_STARTED, jamOutcome } from '@/features/navigation/rules';
import type { NaviToastType } from '@/platform/navi/types';

// Outlives the component, so that a maintenance page in between does not repeat the announcement.
let startAnnounced = false;

const stopPolling = () => naviOnWay.update({ jamEvidencePolling: false });

/** Follows a request for jam photos from anywhere in the app, and tells the driver how it goes. Draws nothing. */
export function JamEvidencePollingManager() {
  const { polling, actionId, requestedAt } = useModel(naviOnWay, (state) => ({
    polling: state.jamEvidencePolling,
    actionId: state.actionId,
    requestedAt: state.obtainEvidenceTime,
  }));
  const speech = useSpeechQueue();
  const answerCount = useRef(0);

  const announce = useEvent(async (text: string, type: NaviToastType) => {
    QelAmapNavi.showNativeNaviToast(text, type, 4000);
    // A failed query counts as not muted, so `pausesNaviVoice` is then true.
    speech.pausesNaviVoice = !(await QelAmapNavi.getVoiceMuted().catch(() => false));
    speech.speak(text);
  });

  // The flag may be set before `actionId` is known, so the announcement waits for both. The end of
  // polling resets the marks, and the next request is announced and counted afresh.
  useEffect(() => {
    if (!polling) {
      startAnnounced = false;
      answerCount.current = 0;
    } else if (actionId && !startAnnounced) {
      startAnnounced = true;
      void announce(JAM_STARTED, 'info');
    }
  }, [polling, actionId, announce]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new request restarts the limit
  useEffect(() => {
    if (!polling) return;
    const limit = setTimeout(stopPolling, JAM_POLL_LIMIT_MS);
    return () => clearTimeout(limit);
  }, [polling, requestedAt]);

  usePhotoStatePolling(polling ? actionId : null, (answer) => {
    // Only successful answers are counted, because the increment runs in that branch alone: after
    // one failure and one success, `jamOutcome` gets 1. A failed answer decides nothing.
    const outcome = isSuccess(answer) ? jamOutcome(answer.data, ++answerCount.current) : undefined;
    if (!outcome) return false;
    stopPolling();
    if (outcome === 'obtained') void announce(JAM_OBTAINED, 'success');
    else void announce('照片获取失败，请稍后重试或手动拍照上传', 'error');
    return true;
  });

  return null;
}
