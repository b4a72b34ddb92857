/** Android's HTTP client has no time limit of its own. */
export const CALL_LIMIT_MS = 30_000;

export const TIMED_OUT = '请求超时，请稍后重试';

export class TimeLimitError extends Error {
  constructor() {
    super(TIMED_OUT);
    this.name = 'TimeLimitError';
  }
}

/**
 * Ends `work` when its time is up, with a `TimeLimitError`, or when `stop` is signalled. It does not wait for the work
 * to heed its signal. A download calls `restartClock` as its bytes arrive, so that only a stall ends it.
 */
export function withTimeLimit<Result>(
  milliseconds: number,
  work: (signal: AbortSignal, restartClock: () => void) => Promise<Result>,
  stop?: AbortSignal,
): Promise<Result> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;
  let onStop = () => {};

  return new Promise<Result>((resolve, reject) => {
    function abort(error: Error) {
      reject(error);
      controller.abort();
    }
    function restartClock() {
      clearTimeout(timer);
      if (!isOver) timer = setTimeout(() => abort(new TimeLimitError()), milliseconds);
    }

    onStop = () => abort(new Error('The operation was aborted.'));
    if (stop?.aborted) return onStop();
    stop?.addEventListener('abort', onStop);
    restartClock();
    work(controller.signal, restartClock).then(resolve, reject);
  }).finally(() => {
    isOver = true;
    clearTimeout(timer);
    stop?.removeEventListener('abort', onStop);
  });
}

/** A plain GET to a service other than the back end, with the reading of its body under the limit of a call. */
export const fetchJson = <Body>(url: string): Promise<Body> =>
  withTimeLimit(CALL_LIMIT_MS, async (signal) => (await fetch(url, { signal })).json());
