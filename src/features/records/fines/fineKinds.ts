/*
 * Maps each kind of fine to its title, permission, endpoints and display rules, so that the list,
 * the detail screen, the dialog and the model can work with either kind through one shape. Callers
 * index it with a kind and pass plain paging, an id or a fine; the entry builds the request its
 * endpoint expects.
 */
import type { Endpoint } from '@/core/http/endpoints';
import type { Answer, Page } from '@/core/http/envelope';
import type { RecordId } from '../types';
import * as api from './api';
import { CONDUCT, conductCard, conductRows, TIMELINESS, timelinessCard, timelinessRows } from './rules';
import type { Appeal, AppealLocks, DetailRow, Fine, FineCard, FineKindName } from './types';

interface FineKind {
  title: string;
  appealPermission: string;
  /**
   * Names the field of the `selectCanAppeal` answer for this kind. Despite the word, a yes in it
   * opens appeals.
   */
  lock: keyof AppealLocks;
  selectPage(paging: { page: number; pageSize: number }, loginName?: string): Promise<Answer<Page<Fine>>>;
  selectOne(id?: RecordId): Promise<Answer<Fine>>;
  appeal: Endpoint<Appeal>;
  toCard(fine: Fine, loginName?: string): FineCard;
  detailRows(fine: Fine, loginName?: string): DetailRow[];
}

/** All that tells the two kinds of fine apart. The back end numbers each kind on its own. */
export const fineKinds: Record<FineKindName, FineKind> = {
  hourlyFine: {
    title: TIMELINESS,
    appealPermission: '/fine/appeal',
    lock: 'appealLock',
    // The login name is not used for this kind; the request narrows by abnormal type alone.
    selectPage: (paging) =>
      api.fineSelectPage({ ...paging, queryData: { abnormalParentTypeList: ['ABNORMAL_PARENT_TYPE_AGING_CHECK'] } }),
    selectOne: (id) => api.fineSelectOne({ id }),
    appeal: api.fineAppeal,
    toCard: timelinessCard,
    detailRows: timelinessRows,
  },
  behaviorFine: {
    title: CONDUCT,
    appealPermission: '/conductFine/appeal',
    lock: 'conductAppealLock',
    // Here the login name becomes part of the filter. Page 2 of 10 for "u1" sends page 2, pageSize
    // 10 and a `queryData` with `fineDriverName` "u1".
    selectPage: (paging, loginName) =>
      api.conductFineSelectPage({
        ...paging,
        queryData: { fineDriverName: loginName, dataType: 'AUDITING_STATUS__Y' },
      }),
    // Renames the common id to the field this endpoint takes.
    selectOne: (conductFineId) => api.conductFineSelectOne({ conductFineId }),
    appeal: api.conductFineAppeal,
    toCard: conductCard,
    detailRows: conductRows,
  },
};
