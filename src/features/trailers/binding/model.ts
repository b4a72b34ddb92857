/*
 * Keeps the binding records in a shared store, in two separate sets. `selectPageList` fills
 * `listData` page by page, while `selectListByOrder` fills `bindRecords` for one order and derives
 * `bindStatus` from them. The fields of the drawer live in the same state but are written from
 * outside these effects.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { isSuccess } from '@/core/http/envelope';
import { createSelectPage, initialPaging } from '@/core/paging/selectPage';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { BindDrawerValues, BindStatus, TrailerBindRecord } from './types';

/**
 * An empty list means "unBind", but no list at all gives an empty status. Otherwise record 0
 * decides, so the order in which the server sends the records matters.
 */
function bindStatusOf(records?: TrailerBindRecord[] | null): BindStatus {
  if (!records) return '';
  return records[0]?.operateType?.name === 'OPERATE_BIND' ? 'bind' : 'unBind';
}

/** The bindings of trailers to orders, and the drawer that records one. */
export const trailer = defineModel('trailer', {
  state: {
    ...initialPaging,
    listData: [] as TrailerBindRecord[],
    drawVisible: false,
    trailerInfo: {} as BindDrawerValues,
    bindStatus: 'bind' as BindStatus,
    bindRecords: [] as TrailerBindRecord[] | null | undefined,
    /** Left by the scan screen for the drawer. */
    trailerScanData: '',
  },
  effects: ({ update, getState }) => {
    const { selectPage } = createSelectPage<TrailerBindRecord>({
      getRows: () => getState().listData,
      // Rows are written only when they are passed, so an update of the paging fields alone leaves
      // the list as it is.
      write: (fields, listData) => update({ ...fields, ...(listData && { listData }) }),
    });

    const selectListByOrder = latestOnly(async (query: { orderId?: string }, isCurrent) => {
      const answer = await api.selectListByOrder(query);
      // Records and status change in one update, so they cannot disagree. A failed answer, or one
      // overtaken by a newer call, leaves both untouched.
      if (isSuccess(answer) && isCurrent()) update({ bindRecords: answer.data, bindStatus: bindStatusOf(answer.data) });
      // The caller gets the answer even when it was not stored, and can judge it for itself.
      return answer;
    });

    return {
      selectListByOrder,

      async selectPageList({ page, pageSize }: { page: number; pageSize: number }) {
        await selectPage({ page, pageSize }, api.selectPageTrailer);
      },
    };
  },
});
