/** False once a later run has started. */
export type IsCurrent = () => boolean;

/** Hears of a ticket being taken, and returns what to call when that ticket is outdated. */
type TicketWatcher = () => () => void;

const watchers: TicketWatcher[] = [];

/** Hands out one ticket per run; each new ticket outdates the earlier ones. */
export function createLatest(): () => IsCurrent {
  let latest: { onOutdated: (() => void)[] } | undefined;
  return () => {
    const former = latest;
    const ticket = { onOutdated: watchers.map((watch) => watch()) };
    latest = ticket;
    for (const tell of former?.onOutdated ?? []) tell();
    return () => ticket === latest;
  };
}

/** Starts a run, and calls `onOvertaken` once every ticket that it took before its first wait is outdated. */
export function watchForOvertaking<Result>(start: () => Result, onOvertaken: () => void): Result {
  let current = 0;
  watchers.push(() => {
    current += 1;
    return () => {
      if (--current === 0) onOvertaken();
    };
  });
  try {
    return start();
  } finally {
    watchers.pop();
  }
}

/**
 * For loads that may overlap: the run asks `isCurrent()` after each wait, so that a late answer never stands in
 * for a newer one. A load without a payload declares it as `_: void`.
 */
export function latestOnly<Payload, Result>(run: (payload: Payload, isCurrent: IsCurrent) => Promise<Result>) {
  const begin = createLatest();
  return (payload: Payload) => run(payload, begin());
}
