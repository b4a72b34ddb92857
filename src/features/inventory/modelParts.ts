/*
 * Supplies the parts from which inventory models are built: a starting state, a paged load, a
 * reload, a schedule-name search and the update of one upload slot. For a paged load the caller
 * first writes page and isRefresh to the state and then calls the effect, which reads them from
 * there. isRefresh decides whether the rows that arrive replace the held ones or follow them.
 */
import { selectScheduleName as selectAllScheduleName } from '@/core/api/basicData';
import { createLatest, latestOnly } from '@/core/async/latestOnly';
import { isStartedQuietly, watchForNews } from '@/core/async/quietly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { type Answer, isAnswered, isSuccess, type Page } from '@/core/http/envelope';
import { readHeldPages, readPage } from '@/core/paging/readPage';
import type { ModelHandle } from '@/core/store/defineModel';
import type { SlotUpdate } from '@/forms/uploadedIdx';
import * as api from './api';
import type { OpenTask } from './rules';
import type { InventoryTask } from './types';

export const initialList = {
  dataSource: [] as InventoryTask[],
  total: 0,
  page: 1,
  pageSize: 10,
  isRefresh: true,
  isListLost: false,
};

export type ListState = typeof initialList;

export const FIRST_PAGE = { page: 1, isRefresh: true };

interface ListStore {
  getState(): ListState;
  update(patch: Partial<ListState>): void;
}

export interface ListModel extends ModelHandle<ListState> {
  update(patch: Partial<ListState>): void;
  fetchCarTrailerInventory(): Promise<Answer<Page<InventoryTask>>>;
}

export function reloadList(model: Omit<ListModel, keyof ModelHandle<ListState>>) {
  // A quiet reload keeps the page it has reached, since the load then rereads as many rows as are
  // held instead of a single page.
  if (!isStartedQuietly()) model.update(FIRST_PAGE);
  return model.fetchCarTrailerInventory();
}

/** The effect that loads the page which the state names. */
export function createPageLoad({ getState, update }: ListStore, inventoryType?: string) {
  const begin = createLatest();
  let lastReceived = 1;

  return async () => {
    // These three are taken before the first await, so they describe the moment at which this load
    // began.
    const isCurrent = begin();
    const isNews = watchForNews();
    const isReread = isStartedQuietly();
    const { page, pageSize, isRefresh, dataSource } = getState();
    const fetchPage = (asked: number) => api.fetchCarTrailerInventory({ pageSize, page: asked, inventoryType });
    const answer = await (isReread ? readHeldPages(fetchPage, dataSource.length) : fetchPage(page));
    const received = readPage(answer);
    // An answer that fails either check still goes to the caller but leaves the state untouched.
    if (!isNews(answer) || !isCurrent()) return answer;

    update({ isListLost: !isAnswered(answer) });
    if (received) {
      // If page 2 has arrived and page 3 then fails, page returns to 2 and the next loadMore asks
      // for 3 again.
      lastReceived = page;
      update({
        dataSource: isRefresh || isReread ? received.rows : [...dataSource, ...received.rows],
        total: received.total,
      });
    } else {
      // The rows are still those up to that page, so the list's end must ask for the one after it.
      update({ page: lastReceived });
    }
    return answer;
  };
}

export const createScheduleSearch = (update: (patch: { scheduleNameOptions: SelectOption[] }) => void) =>
  latestOnly(async (query: { scheduleName: string }, isCurrent) => {
    const answer = await selectAllScheduleName(query);
    if (!isSuccess(answer) || !isCurrent()) return;
    // A successful answer without data empties the options.
    update({ scheduleNameOptions: (answer.data ?? []).map(({ scheduleName }) => textOption(scheduleName)) });
  });

/**
 * Builds a new uploadedIdx, so whoever holds the earlier object sees no change in it.
 */
export function updateUploadedIdxImmer(state: Pick<OpenTask, 'uploadedIdx'>, { key, value }: SlotUpdate) {
  state.uploadedIdx = { ...state.uploadedIdx, [key]: value };
}
