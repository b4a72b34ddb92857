import { steadyNow } from '@/platform/steadyClock';

/** So close to a success begin the readings of what its user sees next. */
const SEQUEL_MS = 1000;

let latest: { at: number; tell: () => void } | undefined;

/** For a success without a word of its own, since its user sees what follows. `tell` says it should that fail. */
export function leaveToSequel(tell: () => void) {
  latest = { at: steadyNow(), tell };
}

export function endSequel() {
  latest = undefined;
}

/** Call it as a call begins, and what it gives before the user is told of its failure. */
export function watchSequel() {
  const begun = steadyNow();
  return () => {
    if (!latest || Math.abs(begun - latest.at) > SEQUEL_MS) return;
    const { tell } = latest;
    endSequel();
    tell();
  };
}
