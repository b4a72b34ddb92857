import { queryOptions } from '@tanstack/react-query';
import { answeredData } from '@/core/http/apiQuery';
import { globalQueryClient } from '@/core/http/queryClient';
import { getAnnualListTotalApi } from './api';
import type { TabKey } from './rules';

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

/** Reloads the badges and one tab, or all tabs. */
export function reloadAnnualList(tab?: TabKey) {
  void globalQueryClient.invalidateQueries({ queryKey: badgeQuery.queryKey });
  void globalQueryClient.invalidateQueries({ queryKey: tab ? ['annualList', tab] : ['annualList'] });
}
