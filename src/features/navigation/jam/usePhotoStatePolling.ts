import { useEffect } from 'react';
import { anyCall, singleFlight } from '@/core/async/singleFlight';
import { useEvent } from '@/core/hooks/useEvent';
import type { Answer } from '@/core/http/envelope';
import { selectImageStatus } from '../api';
import { JAM_POLL_INTERVAL_MS } from '../rules';

/** Asks for the state of a photo request at once and then at intervals, until `onAnswer` says that it has ended. */
export function usePhotoStatePolling(actionId: number | string | null, onAnswer: (answer: Answer<number>) => boolean) {
  const hasEnded = useEvent(onAnswer);

  useEffect(() => {
    if (!actionId) return;
    let following = true;
    const stop = () => {
      following = false;
      clearInterval(timer);
    };
    const poll = singleFlight(async () => {
      const answer = await selectImageStatus({ actionId });
      if (following && hasEnded(answer)) stop();
    }, anyCall);
    const timer = setInterval(poll, JAM_POLL_INTERVAL_MS);
    void poll();
    return stop;
  }, [actionId, hasEnded]);
}
