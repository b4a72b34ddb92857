import { useEffect, useRef, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';

/**
 * The one upload of a control, kept for a retry when it fails or is stopped. `send` gives nothing for a failure.
 * A new upload takes the place of the one before.
 */
export function useSingleUpload<Input, Stored>(
  send: (input: Input, signal: AbortSignal) => Promise<Stored | null>,
  onStored: (stored: Stored) => void,
) {
  const [unfinished, setUnfinished] = useState<{ status: 'running' | 'failed'; input: Input }>();
  const running = useRef<AbortController>(undefined);
  const deliver = useEvent(onStored);
  useEffect(() => () => running.current?.abort(), []);

  async function start(input: Input) {
    running.current?.abort();
    running.current = new AbortController();
    const { signal } = running.current;
    setUnfinished({ status: 'running', input });

    const stored = await send(input, signal);
    if (signal.aborted) return;
    setUnfinished(stored ? undefined : { status: 'failed', input });
    if (stored) deliver(stored);
  }

  return {
    unfinished,
    start,
    retry: () => void (unfinished && start(unfinished.input)),
    stop() {
      running.current?.abort();
      setUnfinished((now) => now && { ...now, status: 'failed' });
    },
    /** Drops the failed file; the control goes back to what it held before. */
    discard: () => setUnfinished(undefined),
  };
}
