import { isStartedQuietly } from '../async/quietly';
import { isAnswered } from '../http/envelope';
import { isSameData } from '../isSameData';
import { Pager } from './Pager';
import { type PageAnswer, readHeldPages, readPage } from './readPage';

export const ShowFoot = { idle: 0, allLoaded: 1, loadingMore: 2, firstPageLoaded: 3 } as const;

/** The paging fields of a list model, beside its rows. */
export interface PagingFields {
  /** The page to ask for when the end of the list is reached. */
  page: number;
  total: number;
  showFoot: number;
  isRefreshing: boolean;
  /** The last load of page 1 got no answer. */
  isListLost: boolean;
}

export const initialPaging: PagingFields = {
  page: 1,
  total: 0,
  showFoot: ShowFoot.idle,
  isRefreshing: false,
  isListLost: false,
};

/** Page 1 is never more: a list that it failed to fill is always at its end, and would ask again and again. */
export const canLoadMore = ({ page, showFoot, isRefreshing }: Omit<PagingFields, 'total' | 'isListLost'>) =>
  page > 1 && !isRefreshing && showFoot !== ShowFoot.allLoaded && showFoot !== ShowFoot.loadingMore;

interface ListModel<Row> {
  getRows: () => readonly Row[];
  /** Merges the paging fields into the model, and with them the whole list when a page has arrived. */
  write: (fields: Partial<PagingFields>, rows?: Row[]) => void;
}

/**
 * The page loader of a model that keeps `page` and `showFoot` itself. Page 1 starts at once and makes any running
 * load void; a further page is not asked for while a load runs. A void or refused load answers undefined.
 * Rows are only added to those of the same query: for any other, page 1 is loaded instead. When the app itself reads page 1
 * again, it reads all that the list holds, and nothing is void for it.
 */
export function createSelectPage<Row>({ getRows, write }: ListModel<Row>) {
  const pager = new Pager();
  /** The query with which the first of the rows arrived. */
  let shownQuery: object | undefined;
  let rereading: Promise<void> | undefined;

  async function selectPage<Query extends { page: number }>(
    asked: Query,
    fetchPage: (query: Query) => Promise<PageAnswer<Row>>,
  ): Promise<PageAnswer<Row>> {
    const firstPage = { ...asked, page: 1 };
    const query = isSameData(firstPage, shownQuery) ? asked : firstPage;
    const first = query.page === 1;
    const isReread = first && isStartedQuietly();
    let lastPage = query.page;
    let answer: PageAnswer<Row>;

    function fetchAnew(page: number) {
      lastPage = page;
      return fetchPage({ ...query, page });
    }

    const load = async (_page: number, isCurrent: () => boolean) => {
      if (!isReread) write(first ? { isRefreshing: true, isListLost: false } : { showFoot: ShowFoot.loadingMore });
      const ended = first ? { isRefreshing: false } : { showFoot: ShowFoot.idle };
      const reading = isReread ? readHeldPages(fetchAnew, getRows().length) : fetchPage(query);
      const received = await reading.catch((error: unknown) => {
        if (isCurrent()) write(ended);
        throw error;
      });
      if (!isCurrent() || (isReread && !isAnswered(received))) return false;
      answer = received;
      const page = readPage(received);
      if (page) {
        const rows = first ? page.rows : [...getRows(), ...page.rows];
        // An empty page is the end whatever the total says, or the list would ask on and on.
        const more = page.rows.length > 0 && page.total > rows.length;
        shownQuery = firstPage;
        // Without the foot's height the end of the list would jump under his eyes.
        const moreFoot = first && !isReread ? ShowFoot.firstPageLoaded : ShowFoot.idle;
        const after = { page: more ? lastPage + 1 : lastPage, showFoot: more ? moreFoot : ShowFoot.allLoaded };
        write({ ...ended, ...after, ...(first && { total: page.total, isListLost: false }) }, rows);
      } else write({ ...ended, isListLost: first && !isAnswered(received) });
      return page !== undefined;
    };

    if (isReread) {
      rereading = pager.restart(load);
      await rereading;
      rereading = undefined;
    } else if (asked.page === 1) {
      if (pager.getState().loadingMore) write({ showFoot: ShowFoot.idle });
      pager.rewind();
      await pager.restart(load);
    } else {
      if (rereading) await rereading;
      await pager.loadNext(load);
    }
    return answer;
  }

  /** Puts the paging fields back to their start and makes a running load void; the rows stay. */
  function resetPaging() {
    pager.rewind();
    write(initialPaging);
  }

  return { selectPage, resetPaging };
}
