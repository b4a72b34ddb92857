import { onAppStateChange } from './appState';

let slept = 0;
let left: { date: number; running: number } | undefined;

onAppStateChange((state) => {
  if (state !== 'active') {
    left ??= { date: Date.now(), running: performance.now() };
  } else if (left) {
    slept += Math.max(0, Date.now() - left.date - (performance.now() - left.running));
    left = undefined;
  }
});

/**
 * Milliseconds since some moment, to measure spans with: `Date.now()` jumps when the phone's clock is set, and what waits
 * for it then waits for good. `performance.now()` does not, but on Android it stands still while the phone sleeps. That
 * happens in the background only, so the time there is the calendar's, unless a clock set back makes it too short.
 */
export const steadyNow = (): number => performance.now() + slept;
