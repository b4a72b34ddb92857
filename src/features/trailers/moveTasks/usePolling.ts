import { useEffect, useRef } from 'react';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { useEvent } from '@/core/hooks/useEvent';
import { useInterval } from '@/core/hooks/useInterval';
import { getAppState } from '@/platform/appState';

const POLL_INTERVAL_MS = 10_000;

/**
 * Polls while the screen has the focus and the app is in the foreground. Every start but the first, when the screen
 * is loading anyway, polls at once. Gives the function that polls out of turn.
 */
export function usePolling(poll: () => Promise<void>, enabled = true) {
  const running = useScreenFocused() && enabled;
  const hasRun = useRef(false);
  const pollNow = useEvent(() => {
    if (getAppState() === 'active') poll().catch((error) => console.warn('[moveTrailer] poll failed', error));
  });

  useInterval(pollNow, running ? POLL_INTERVAL_MS : null);
  useEffect(() => {
    if (!running) return;
    if (hasRun.current) pollNow();
    hasRun.current = true;
  }, [running, pollNow]);

  return pollNow;
}
