import { useCallback, useEffect, useRef } from 'react';
import { useEvent } from './useEvent';

/** Runs the latest `action` once the calls have paused, with the last call's arguments. Removal drops a waiting call. */
export function useDebounced<Args extends unknown[]>(action: (...args: Args) => void, milliseconds = 300) {
  const latest = useEvent(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (...args: Args) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latest(...args), milliseconds);
    },
    [latest, milliseconds],
  );
}
