import { useCallback, useEffect, useState } from 'react';
import { useEvent } from '@/core/hooks/useEvent';

/** `run(value)` renders again with `refValue` set to the value, and then calls back. */
export function useForceRender<T>(callback: () => void) {
  const [lastRun, setLastRun] = useState<{ value: T }>();
  const afterRender = useEvent(callback);
  useEffect(() => {
    if (lastRun) afterRender();
  }, [lastRun, afterRender]);
  const run = useCallback((value: T) => setLastRun({ value }), []);
  return { run, refValue: lastRun?.value };
}
