/*
 * Declares the typed requests for annual inspections: a page, one record, the counts, deletion and
 * submission.
 */
import type { PageQuery } from '@/components/paging/types';
import { get, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { AnnualCounts, AnnualFilter, AnnualId, AnnualInspectionCost, AnnualValues, StatusFilter } from './types';

export const getAnnualListApi = postJson<PageQuery & AnnualFilter, Page<AnnualInspectionCost>>(
  '/api/car/annualInspectionCost/selectPage',
);
export const getAnnualDetailApi = get<{ id?: AnnualId }, AnnualInspectionCost>(
  '/api/car/annualInspectionCost/selectDetail',
);
/**
 * The answer holds several counts, from which the list screen picks by each tab's `count` key.
 */
export const getAnnualListTotalApi = get<{ status: StatusFilter }, AnnualCounts>(
  '/api/car/annualInspectionCost/count',
  { silentError: true },
);
export const deleteAnnualApi = get<{ id: AnnualId }>('/api/car/annualInspectionCost/delete');
/**
 * One endpoint takes both new and corrected inspections; only a corrected one carries an `id`.
 */
export const submitAnnualApi = postJson<AnnualValues & { id?: AnnualId }>('/api/car/annualInspectionCost/submit');
