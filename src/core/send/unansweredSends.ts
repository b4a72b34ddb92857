import { isStartedQuietly, quietly } from '../async/quietly';
import { outdateQueries } from '../http/queryClient';

let unansweredSends = 0;
let failedCalls = 0;

/** For a send that got no answer: the server may have acted, so what was read before is read again when next shown. */
export function noteUnansweredSend() {
  unansweredSends += 1;
  outdateQueries();
}

/** For any call that was lost or refused, as the request layer sees it. */
export function noteFailedCall() {
  failedCalls += 1;
}

/** Gives the function that tells whether any call has failed since. */
export function watchForFailedCalls() {
  const before = failedCalls;
  return () => failedCalls !== before;
}

/** Follows the readings of one thing, and so knows whether a send may have changed it unseen. */
export class Freshness {
  private knownSends = unansweredSends;
  private running: { knownSends: number; isAwaited: boolean } | undefined;

  /**
   * Call it as a reading begins, and what it gives when that has ended. Which of its calls a reading can do without is
   * not known here, so one during which any call has failed does not count. At worst it is repeated once too often.
   */
  begin() {
    const reading = { knownSends: unansweredSends, isAwaited: !isStartedQuietly() };
    const hasCallFailed = watchForFailedCalls();
    this.running = reading;
    return () => {
      if (!hasCallFailed()) this.knownSends = Math.max(this.knownSends, reading.knownSends);
      if (this.running === reading) this.running = undefined;
    };
  }

  /** Neither what was read nor a reading under way can know of the last unanswered send. */
  isOutdated() {
    return (this.running?.knownSends ?? this.knownSends) < unansweredSends;
  }

  /** Reads again what is outdated, without the user noticing; unless he still waits for the reading that this one overtakes. */
  refresh(read: () => unknown) {
    if (!this.isOutdated()) return;
    if (this.running?.isAwaited) void read();
    else void quietly(read);
  }
}
