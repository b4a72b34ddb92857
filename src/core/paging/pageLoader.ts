import { createLatest } from '../async/latestOnly';
import { type PageAnswer, readPage } from './readPage';

export interface HeldList<Row> {
  rows: Row[];
  total: number;
  /** How often the rows have been replaced: the paged list's `restartKey`. */
  reloads: number;
}

interface Holder<Row> {
  read(): Omit<HeldList<Row>, 'total'>;
  write(list: HeldList<Row>, isRefresh: boolean): void;
}

/** Keeps the pages of a model's list. The latest reload wins, and a page asked for before a reload arrived is dropped. */
export function pageLoader<Row>({ read, write }: Holder<Row>) {
  const beginReload = createLatest();
  return async (fetchPage: () => Promise<PageAnswer<Row>>, isRefresh = false) => {
    const { reloads: reloadsBefore } = read();
    const isCurrent = isRefresh ? beginReload() : () => read().reloads === reloadsBefore;
    const answer = await fetchPage();
    const page = readPage(answer);
    if (!page || !isCurrent()) return answer;
    const { rows, reloads } = read();
    write(
      isRefresh ? { ...page, reloads: reloads + 1 } : { ...page, rows: [...rows, ...page.rows], reloads },
      isRefresh,
    );
    return answer;
  };
}
