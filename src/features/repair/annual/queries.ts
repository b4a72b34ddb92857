import { queryOptions } from '@tanstack/react-query';
import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { answeredData } from '@/core/http/apiQuery';
import type { Answer } from '@/core/http/envelope';
import { globalQueryClient } from '@/core/http/queryClient';
import { getAnnualDetailApi, getAnnualListApi, getAnnualListTotalApi } from './api';
import type { TabKey } from './rules';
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

/** Where a submitted record is to be found: a new one waits for its audit. */
export const readSubmitted = ({ id }: AnnualValues & { id?: AnnualId }): Promise<Answer> =>
  id === undefined
    ? getAnnualListApi({ page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: { status: 'AUDIT_STATUS_PENDING_TRIAL' } })
    : getAnnualDetailApi({ id });

/** Reloads the badges and one tab, or all tabs. */
export function reloadAnnualList(tab?: TabKey) {
  void globalQueryClient.invalidateQueries({ queryKey: badgeQuery.queryKey });
  void globalQueryClient.invalidateQueries({ queryKey: tab ? ['annualList', tab] : ['annualList'] });
}
