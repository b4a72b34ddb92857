import { DEFAULT_PAGE_SIZE, type PageQuery } from '@/components/paging/types';
import { type PageAnswer, readPage } from '@/core/paging/readPage';
import type { MoveTrailerTaskRecord } from '../types';

export type TaskFetch = (query: PageQuery & { silent?: boolean }) => Promise<PageAnswer<MoveTrailerTaskRecord>>;

export interface ShownTasks {
  rows: MoveTrailerTaskRecord[];
  total: number;
  loadFailed: boolean;
}

/** The rows of one tab: paged by the driver, and kept current by polls that leave the paging alone. */
export class TaskFeed {
  shown: ShownTasks = { rows: [], total: 0, loadFailed: false };
  private pagesLoaded = 1;
  private loadsApplied = 0;

  constructor(
    private readonly fetch: TaskFetch,
    private readonly draw: () => void,
  ) {}

  /** Tells the list whether the page arrived: a poll may change the rows while a load fails. */
  async loadPage(query: PageQuery): Promise<boolean> {
    const page = readPage(await this.fetch(query));
    const isFirst = query.page === 1 || query.isRefresh;
    if (!page) {
      if (isFirst) this.show({ loadFailed: true });
      return false;
    }

    const rows = isFirst ? page.rows : [...this.shown.rows, ...page.rows];
    this.pagesLoaded = query.page;
    this.loadsApplied += 1;
    this.show({ rows, total: page.total, loadFailed: false });
    return true;
  }

  async poll() {
    const { loadsApplied } = this;
    const asked = Math.max(DEFAULT_PAGE_SIZE, this.shown.rows.length);
    const wholePages = this.pagesLoaded * DEFAULT_PAGE_SIZE;
    const fetchFirst = async (pageSize: number) => {
      const page = readPage(await this.fetch({ page: 1, pageSize, isRefresh: true, silent: true }));
      return loadsApplied === this.loadsApplied ? page : undefined;
    };

    let page = await fetchFirst(asked);
    // New tasks have filled up the last page, which the list will not ask for again.
    if (page && Math.min(page.total, wholePages) > asked) page = await fetchFirst(wholePages);
    if (!page) return;

    const { rows, total, loadFailed } = this.shown;
    if (page.total !== total || JSON.stringify(page.rows) !== JSON.stringify(rows))
      this.show({ ...page, loadFailed: false });
    else if (loadFailed) this.show({ loadFailed: false });
  }

  overlay(detail: MoveTrailerTaskRecord) {
    this.show({ rows: this.shown.rows.map((row) => (row.taskId === detail.taskId ? { ...row, ...detail } : row)) });
  }

  private show(change: Partial<ShownTasks>) {
    this.shown = { ...this.shown, ...change };
    this.draw();
  }
}
