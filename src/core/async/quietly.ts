import { type Answer, isAnswered } from '../http/envelope';

let isQuiet = false;

/**
 * Starts a reading that the app makes by itself. The user is not to notice it: it raises no loading flag, and a failure
 * shows no message. What a model's effect writes before its first wait, such as an emptied record, is left out. All this
 * holds for what `read` starts before it first waits; `keepQuiet` carries it further.
 */
export function quietly<Result>(read: () => Result): Result {
  const before = isQuiet;
  isQuiet = true;
  try {
    return read();
  } finally {
    isQuiet = before;
  }
}

/** For what a reading does at its start. */
export const isStartedQuietly = () => isQuiet;

/** For a reading of several steps: what it gives at the start starts a later step in the same way. */
export const keepQuiet = (): (<Result>(next: () => Result) => Result) => (isQuiet ? quietly : (next) => next());

/** For a reading that notes its loss: what it gives at the start tells whether an answer is news. A quiet loss is none. */
export function watchForNews() {
  const isUnasked = isQuiet;
  return (answer: Answer) => !isUnasked || isAnswered(answer);
}
