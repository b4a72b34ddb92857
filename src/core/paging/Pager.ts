import { isStartedQuietly, keepQuiet } from '../async/quietly';
import { isRefusal } from '../http/envelope';
import { Freshness } from '../send/unansweredSends';

export interface PagerState {
  /** The last page in view. */
  page: number;
  refreshing: boolean;
  loadingMore: boolean;
  /** The pages in view are being read again, without the user noticing. */
  rereading: boolean;
  /** Not all of them have been yet. Meanwhile the list shows its former rows. */
  isPartial: boolean;
  /** A load of page 1 has ended, well or not; no longer while one that was lost is tried again. */
  settled: boolean;
  /** The last load ended without its page. */
  failed: boolean;
  /** It was not even answered. */
  lost: boolean;
  /** Counts the pages that have arrived, also past the pager. */
  arrivals: number;
}

/** Whether a page arrived; "lost" when it did not and the server has not said why. */
export type PageOutcome = boolean | 'lost';

/** Loads one page and tells whether it arrived. `isCurrent` turns false once the load is abandoned. */
export type PageLoad = (page: number, isCurrent: () => boolean) => Promise<PageOutcome>;

interface WaitingRun {
  begin: () => Promise<void>;
  callers: (() => void)[];
}

/** Decides which page is asked for and when: one load at a time, and only a page that arrived moves the counter. */
export class Pager {
  private state: PagerState = {
    page: 1,
    refreshing: false,
    loadingMore: false,
    rereading: false,
    isPartial: false,
    settled: false,
    failed: false,
    lost: false,
    arrivals: 0,
  };
  /** The last page that has arrived since the rows were last replaced. */
  private arrived = 1;
  /** The rows may be of another query than the one that loads now ask, so no page may be added to them. */
  private outdated = false;
  private running: symbol | undefined;
  private waiting: WaitingRun | undefined;
  private readonly freshness = new Freshness();
  private lastFirstLoad: PageLoad | undefined;
  private readonly listeners = new Set<() => void>();

  readonly getState = () => this.state;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /**
   * Loads page 1, after the running load if there is one. Of several restarts that wait, the latest is run.
   * Only after one for the `sameQuery` can the list go on from its rows, should page 1 not arrive.
   */
  restart(load: PageLoad, { sameQuery = false } = {}): Promise<void> {
    this.outdated ||= !sameQuery;
    this.lastFirstLoad = load;
    if (this.state.rereading) this.set({ refreshing: true });
    const start = keepQuiet();
    return this.whenIdle(() => start(() => this.run(1, 1, load)));
  }

  /** Loads the page after the last one that arrived, or page 1 in place of outdated rows; does nothing while a load runs. */
  async loadNext(load: PageLoad): Promise<void> {
    if (this.running) return;
    if (this.outdated) await this.restart(load);
    else await this.run(this.arrived + 1, this.state.page + 1, load);
  }

  /** Reads the pages in view again, the first as it was last loaded, if a send that got no answer may have changed them. */
  reread(loadFurther: PageLoad) {
    const { lastFirstLoad } = this;
    if (!lastFirstLoad || this.waiting) return;
    const load: PageLoad = (page, isCurrent) => (page === 1 ? lastFirstLoad : loadFurther)(page, isCurrent);
    this.freshness.refresh(() => {
      const start = keepQuiet();
      const isAwaited = this.state.refreshing;
      return this.whenIdle(() => start(() => this.run(1, isAwaited || this.outdated ? 1 : this.state.page, load)));
    });
  }

  /** Abandons the running load and sets the counter back, for rows that were replaced or emptied from outside. */
  rewind() {
    this.arrived = 1;
    this.finish(1, true);
  }

  private whenIdle(begin: WaitingRun['begin']): Promise<void> {
    if (!this.running) return begin();
    return new Promise((resolve) => {
      this.waiting = { begin, callers: [...(this.waiting?.callers ?? []), resolve] };
    });
  }

  private async run(first: number, last: number, load: PageLoad) {
    const isUnasked = isStartedQuietly();
    const start = keepQuiet();
    const token = Symbol();
    const isCurrent = () => this.running === token;
    this.running = token;
    this.set(
      isUnasked
        ? { rereading: true, isPartial: last > 1 }
        : {
            refreshing: last === 1,
            loadingMore: last > 1,
            settled: this.state.settled && !(last === 1 && this.state.lost),
            failed: false,
            lost: false,
          },
    );
    const endReading = first === 1 ? this.freshness.begin() : undefined;
    let outcome: PageOutcome = true;
    // What waits is another page 1, so the rest need not arrive.
    for (let page = first; page <= last && outcome === true && !(page > first && this.waiting); page++) {
      outcome = await start(() => this.attempt(page, load, isCurrent));
      if (!isCurrent()) break;
      if (outcome === true) this.arrived = page;
    }
    endReading?.();
    if (isCurrent()) this.finish(last, outcome, isUnasked);
  }

  private async attempt(page: number, load: PageLoad, isCurrent: () => boolean): Promise<PageOutcome> {
    try {
      return await load(page, isCurrent);
    } catch (error) {
      console.warn(`[paging] page ${page} failed`, error);
      return isRefusal(error) ? false : 'lost';
    }
  }

  private finish(last: number, outcome: PageOutcome, isUnasked = false) {
    const { waiting, arrived, state } = this;
    const isComplete = outcome === true && arrived === last;
    if (isComplete && last === 1 && !waiting) this.outdated = false;
    this.running = undefined;
    this.waiting = undefined;
    // A page that the server no longer gives has gone from the list; one that was lost has not.
    const page = isComplete || outcome === false ? arrived : state.page;
    this.set({
      page,
      isPartial: arrived < page,
      arrivals: state.arrivals + (outcome === true ? 1 : 0),
      ...((isComplete || !isUnasked) && { failed: outcome !== true, lost: outcome === 'lost' }),
      refreshing: false,
      loadingMore: false,
      rereading: false,
      settled: state.settled || state.refreshing,
    });
    if (!waiting) return;
    void waiting.begin().then(() => {
      for (const resolve of waiting.callers) resolve();
    });
  }

  private set(change: Partial<PagerState>) {
    this.state = { ...this.state, ...change };
    for (const listener of this.listeners) listener();
  }
}
