import { onAppStateChange } from './appState';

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
 * A timer that starts anew whenever the app returns to the foreground. In the background Android runs no timers and may
 * stop the whole app; a plain one would go off at the return, before the work has had a chance to go on.
 */
export function startClock(milliseconds: number, onTimeUp: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  function restart() {
    clearTimeout(timer);
    if (!isStopped) timer = setTimeout(onTimeUp, milliseconds);
  }

  const changes = onAppStateChange((state) => (state === 'active' ? restart() : clearTimeout(timer)));
  restart();
  return {
    restart,
    stop() {
      isStopped = true;
      clearTimeout(timer);
      changes.remove();
    },
  };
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
  let clock: ReturnType<typeof startClock> | undefined;
  let onStop = () => {};

  return new Promise<Result>((resolve, reject) => {
    function abort(error: Error) {
      reject(error);
      controller.abort();
    }

    onStop = () => abort(new Error('The operation was aborted.'));
    if (stop?.aborted) return onStop();
    stop?.addEventListener('abort', onStop);
    clock = startClock(milliseconds, () => abort(new TimeLimitError()));
    work(controller.signal, clock.restart).then(resolve, reject);
  }).finally(() => {
    clock?.stop();
    stop?.removeEventListener('abort', onStop);
  });
}

/** A plain GET to a service other than the back end, with the reading of its body under the limit of a call. */
export const fetchJson = <Body>(url: string): Promise<Body> =>
  withTimeLimit(CALL_LIMIT_MS, async (signal) => (await fetch(url, { signal })).json());
