import type { Endpoint } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import { pageLoader } from '@/core/paging/pageLoader';
import type { MaintainReport, ReportFilter, ReportPageQuery } from './types';

export const SIGNS = { incomplete: 1, finished: 0, rejected: 2 } as const;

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
  /** The tab in view. */
  shownList: 'incomplete' as ReportList,
  drawerVisible: false,
  searchForm: {} as ReportFilter,
};

export type Lists = typeof initialLists;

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
    const load = pageLoader<MaintainReport>({
      read: () => ({ rows: getState()[`${list}Data`], reloads: getState().reloads[list] }),
      write({ rows, total, reloads }, isRefresh) {
        update({
          [`${list}Data`]: rows,
          [`${list}Total`]: total,
          reloads: { ...getState().reloads, [list]: reloads },
          ...(isRefresh && { drawerVisible: false }),
        });
        if (list === 'rejected') onRejectedTotal(total);
      },
    });
    return ({ page, pageSize = getState().pageSize, isRefresh }: ListQuery) =>
      load(() => fetchPage({ pageSize, sign: SIGNS[list], page, ...getState().searchForm }), isRefresh);
  };
