import { queryOptions } from '@tanstack/react-query';
import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { answeredData } from '@/core/http/apiQuery';
import { globalQueryClient } from '@/core/http/queryClient';
import { isSameData } from '@/core/isSameData';
import { findRow } from '@/core/paging/readPage';
import { getAnnualDetailApi, getAnnualListApi, getAnnualListTotalApi } from './api';
import { recordValues, type TabKey, toSubmission } from './rules';
import type { AnnualId, AnnualValues } from './types';

export const badgeQuery = queryOptions({
  queryKey: ['annualListBadge'],
  queryFn: () => getAnnualListTotalApi({ status: 'AUDIT_STATUS_PENDING_TRIAL' }).then(answeredData),
  retry: false,
});

/** Holds no data: running it makes a tab's list load its first page. */
export const listQuery = (tab: TabKey, reload: () => void) =>
  queryOptions({
    queryKey: ['annualList', tab],
    queryFn: () => {
      reload();
      return null;
    },
  });

/** Figures by their value, since "80.50" may come back as "80.5". */
const comparable = (values: AnnualValues) => Object.values(values).map((value) => Number(value) || value);

/** The record behind a submit that got no answer. A new one is known by its entries, and waits for its audit. */
export function findAnnual({ id, ...values }: AnnualValues & { id?: AnnualId }) {
  if (id !== undefined) return getAnnualDetailApi({ id });
  const queryData = { status: 'AUDIT_STATUS_PENDING_TRIAL' } as const;
  return findRow(getAnnualListApi({ page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData }), (record) =>
    isSameData(comparable(toSubmission(recordValues(record))), comparable(toSubmission(values))),
  );
}

/** Reloads the badges and one tab, or all tabs. */
export function reloadAnnualList(tab?: TabKey) {
  void globalQueryClient.invalidateQueries({ queryKey: badgeQuery.queryKey });
  void globalQueryClient.invalidateQueries({ queryKey: tab ? ['annualList', tab] : ['annualList'] });
}
