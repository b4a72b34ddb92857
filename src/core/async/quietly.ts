let isQuiet = false;

/**
 * Starts a reading that the app makes by itself. The user is not to notice it: it raises no loading flag, and a failure
 * shows no message. That holds for all that `read` starts before its first wait; `keepQuiet` carries it further.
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
