import { onAppStateChange } from './appState';
import type { Subscription } from './emitter';

let errands = 0;

/**
 * Opens a system screen that comes back with an answer: a camera, a picker, a permission dialog. Android puts the app
 * in the background meanwhile, though the user has not left his work.
 */
export async function runErrand<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  errands += 1;
  try {
    return await open();
  } finally {
    errands -= 1;
  }
}

/** Hears of each return to the foreground, and whether it is only the end of an errand. */
export function onForeground(listener: (fromErrand: boolean) => void): Subscription {
  // An errand's answer may arrive before the return or after it.
  let leftOnErrand = false;
  return onAppStateChange((state) => {
    const fromErrand = leftOnErrand || errands > 0;
    leftOnErrand = state !== 'active' && errands > 0;
    if (state === 'active') listener(fromErrand);
  });
}
