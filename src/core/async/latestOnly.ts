import { isStartedQuietly } from './quietly';

/** False once a later run has started. */
export type IsCurrent = () => boolean;

/** Hears of a ticket being taken, and returns what to call when that ticket is outdated. */
type TicketWatcher = () => () => void;

const watchers: TicketWatcher[] = [];

/**
 * Hands out one ticket per run; each new ticket outdates the earlier ones. That of a reading which the app makes by
 * itself does so only when asked, which is to be after a good answer: if that reading is lost, the one that the user
 * waits for still counts.
 */
export function createLatest(): () => IsCurrent {
  let count = 0;
  let latest: { number: number; onOutdated: (() => void)[] } = { number: 0, onOutdated: [] };
  return () => {
    const ticket = { number: ++count, onOutdated: watchers.map((watch) => watch()) };
    function isCurrent() {
      if (ticket.number > latest.number) {
        for (const tell of latest.onOutdated) tell();
        latest = ticket;
      }
      return ticket === latest;
    }
    if (!isStartedQuietly()) isCurrent();
    return isCurrent;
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
