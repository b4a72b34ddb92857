import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { VideoProps, VideoSource } from './types';

/**
 * Runs `load` for each new source, and again when a video that failed is asked to play. Returns the function that
 * reports a failure.
 */
export function useVideoLoading(
  { source, paused, onLoadStart, onError }: VideoProps,
  load: (source: VideoSource, signal: AbortSignal) => Promise<void>,
) {
  const [attempt, setAttempt] = useState(0);
  const failed = useRef(false);

  function fail(error: unknown) {
    if (failed.current) return;
    failed.current = true;
    const hasMessage = typeof error === 'object' && error !== null && 'message' in error;
    onError?.({ message: String(hasMessage ? error.message : error) });
  }

  const start = useEffectEvent((signal: AbortSignal) => {
    failed.current = false;
    onLoadStart?.();
    load(source, signal).catch((error: unknown) => {
      if (!signal.aborted) fail(error);
    });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a renewed token must not restart the video, only a new address or attempt
  useEffect(() => {
    const loading = new AbortController();
    start(loading.signal);
    return () => loading.abort();
  }, [source.uri, attempt]);

  useEffect(() => {
    if (!paused && failed.current) setAttempt((count) => count + 1);
  }, [paused]);

  return fail;
}
