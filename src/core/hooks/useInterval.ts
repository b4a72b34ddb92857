import { useEffect } from 'react';
import { useEvent } from './useEvent';

/** Runs the latest `tick` every `milliseconds`; null stops the timer. */
export function useInterval(tick: () => void, milliseconds: number | null) {
  const latest = useEvent(tick);
  useEffect(() => {
    if (milliseconds === null) return;
    const timer = setInterval(latest, milliseconds);
    return () => clearInterval(timer);
  }, [latest, milliseconds]);
}
