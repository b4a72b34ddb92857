import { useReducer } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useInterval } from './useInterval';

/** The whole seconds left until a time of `steadyNow`, which stays right while the app is asleep. */
export function useCountdown(endsAt: number): number {
  const [, redraw] = useReducer((ticks: number) => ticks + 1, 0);
  const seconds = Math.max(0, Math.round((endsAt - steadyNow()) / 1000));
  useInterval(redraw, seconds > 0 ? 1000 : null);
  return seconds;
}
