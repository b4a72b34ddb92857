import { createLatest } from '@/core/async/latestOnly';
import type { Endpoint } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import { readPage } from '@/core/paging/readPage';
import type { MaintainReport, ReportFilter, ReportPageQuery } from './types';

const SIGNS = { incomplete: 1, finished: 0, rejected: 2 } as const;

export type ReportList = keyof typeof SIGNS;

export interface ListQuery {
  page: number;
  pageSize?: number;
  isRefresh?: boolean;
}

/** The state that the maintenance reports and the greasing reports have in common. */
export const initialLists = {
  incompleteData: [] as MaintainReport[],
  finishedData: [] as MaintainReport[],
  rejectedData: [] as MaintainReport[],
  incompleteTotal: 0,
  finishedTotal: 0,
  rejectedTotal: 0,
  /** How often each list has been replaced: its paged list's `restartKey`. */
  reloads: { incomplete: 0, finished: 0, rejected: 0 },
  pageSize: 10,
  drawerVisible: false,
  searchForm: {} as ReportFilter,
};

type Lists = typeof initialLists;

interface Source {
  fetchPage: Endpoint<ReportPageQuery, Page<MaintainReport>>;
  getState(): Lists;
  update(patch: Partial<Lists>): void;
  onRejectedTotal(total: number): void;
}

/** Gives the effect that loads a page of one list. A successful reload also closes the filter drawer. */
export const listLoader =
  ({ fetchPage, getState, update, onRejectedTotal }: Source) =>
  (list: ReportList) => {
    const begin = createLatest();
    return async ({ page, pageSize = getState().pageSize, isRefresh }: ListQuery) => {
      const isCurrent = begin();
      const answer = await fetchPage({ pageSize, sign: SIGNS[list], page, ...getState().searchForm });
      const loaded = readPage(answer);
      if (!loaded || !isCurrent()) return answer;
      const { reloads, [`${list}Data` as const]: held } = getState();
      update({
        [`${list}Data`]: isRefresh ? loaded.rows : [...held, ...loaded.rows],
        [`${list}Total`]: loaded.total,
        ...(isRefresh && { drawerVisible: false, reloads: { ...reloads, [list]: reloads[list] + 1 } }),
      });
      if (list === 'rejected') onRejectedTotal(loaded.total);
      return answer;
    };
  };
