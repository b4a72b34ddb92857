import { useEffect } from 'react';
import { useEvent } from './useEvent';

/** Runs the latest `step` once, `milliseconds` after mounting, unless the component has gone by then. */
export function useTimeout(step: () => unknown, milliseconds: number) {
  const latest = useEvent(step);
  useEffect(() => {
    const timer = setTimeout(() => latest(), milliseconds);
    return () => clearTimeout(timer);
  }, [latest, milliseconds]);
}
