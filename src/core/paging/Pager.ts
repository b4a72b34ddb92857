import { isRefusal } from '../http/envelope';
import { Freshness } from '../send/unansweredSends';

export interface PagerState {
  /** The last page that arrived. */
  page: number;
  refreshing: boolean;
  loadingMore: boolean;
  /** A load of page 1 has ended, well or not. */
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

interface WaitingRestart {
  load: PageLoad;
  callers: (() => void)[];
}

/** Decides which page is asked for and when: one load at a time, and only a page that arrived moves the counter. */
export class Pager {
  private state: PagerState = {
    page: 1,
    refreshing: false,
    loadingMore: false,
    settled: false,
    failed: false,
    lost: false,
    arrivals: 0,
  };
  /** The rows may be of another query than the one that loads now ask, so no page may be added to them. */
  private outdated = false;
  private running: symbol | undefined;
  private waiting: WaitingRestart | undefined;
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
    if (!this.running) return this.run(1, load);
    return new Promise((resolve) => {
      this.waiting = { load, callers: [...(this.waiting?.callers ?? []), resolve] };
    });
  }

  /** Loads the page after the last one that arrived, or page 1 in place of outdated rows; does nothing while a load runs. */
  async loadNext(load: PageLoad): Promise<void> {
    if (!this.running) await this.run(this.outdated ? 1 : this.state.page + 1, load);
  }

  /** Loads page 1 as it was last loaded, if a send that got no answer may have changed it. */
  readonly reread = () => {
    const { lastFirstLoad } = this;
    if (lastFirstLoad) this.freshness.refresh(() => this.restart(lastFirstLoad, { sameQuery: true }));
  };

  /** Abandons the running load and sets the counter back, for rows that were replaced or emptied from outside. */
  rewind() {
    this.finish(1);
  }

  private async run(page: number, load: PageLoad) {
    const token = Symbol();
    const isCurrent = () => this.running === token;
    this.running = token;
    this.set({ refreshing: page === 1, loadingMore: page > 1, failed: false, lost: false });
    const endReading = page === 1 ? this.freshness.begin() : undefined;
    if (page === 1) this.lastFirstLoad = load;
    let outcome: PageOutcome;
    try {
      outcome = await load(page, isCurrent);
    } catch (error) {
      console.warn(`[paging] page ${page} failed`, error);
      outcome = isRefusal(error) ? false : 'lost';
    }
    endReading?.();
    if (isCurrent()) this.finish(outcome === true ? page : undefined, outcome === 'lost');
  }

  private finish(arrivedPage: number | undefined, lost = false) {
    const { waiting } = this;
    if (arrivedPage === 1 && !waiting) this.outdated = false;
    this.running = undefined;
    this.waiting = undefined;
    this.set({
      ...(arrivedPage && { page: arrivedPage, arrivals: this.state.arrivals + 1 }),
      failed: !arrivedPage,
      lost,
      refreshing: false,
      loadingMore: false,
      settled: this.state.settled || this.state.refreshing,
    });
    if (!waiting) return;
    void this.run(1, waiting.load).then(() => {
      for (const resolve of waiting.callers) resolve();
    });
  }

  private set(change: Partial<PagerState>) {
    this.state = { ...this.state, ...change };
    for (const listener of this.listeners) listener();
  }
}
