/*
 * Shows one tab of the violation list and keeps it in step with the other tab and the badge. The
 * rows live in TulvFlatList, and a query that stores only null serves as the signal to reload
 * them. A pull invalidates the shared keys, the query function runs again, and it tells the list
 * to refresh with this tab's filter.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/list/ListItem';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { color, fontSize } from '@/components/theme';
import { WHETHER_YES } from '@/core/enums';
import { useUser } from '@/core/hooks/useUser';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { getCarViolationMobileList } from './api';
import type { Violation, ViolationFilter } from './types';

/**
 * Exported because the screen's count query must use the same key for a pull here to refresh the
 * badge.
 */
export const BADGE_KEY = ['unFinishedBadge'];
/**
 * A prefix of both tabs' keys, so invalidating it matches ['violationQuery', 'unFinished'] and
 * ['violationQuery', 'finished'] alike.
 */
const LISTS_KEY = ['violationQuery'];

/**
 * The handleStatus sent for each tab. Its keys are also the allowed values of the type prop.
 */
const HANDLE_STATUS = { unFinished: 10, finished: 20 } as const;

export function ViolationList({ type }: { type: keyof typeof HANDLE_STATUS }) {
  const queryClient = useQueryClient();
  const empId = useUser()?.loginName;
  const list = useRef<TulvFlatListHandle<Violation, ViolationFilter>>(null);

  // The query holds nothing: through its key, a pull on either tab reloads both.
  useQuery({
    queryKey: [...LISTS_KEY, type],
    // Starts the refresh without waiting for it, so the query succeeds at once whatever becomes of
    // the fetch. It returns null because React Query does not accept undefined as data. Without a
    // mounted list the call does nothing.
    queryFn: () => {
      void list.current?.executeRefreshAction({ queryData: { empId, handleStatus: HANDLE_STATUS[type] } });
      return null;
    },
  });

  // Invalidating refetches queries in use and marks the others stale, so a tab not yet mounted is
  // not fetched here.
  function reloadAll() {
    for (const queryKey of [BADGE_KEY, LISTS_KEY]) void queryClient.invalidateQueries({ queryKey });
  }

  return (
    <TulvFlatList<Violation, ViolationFilter>
      uncontrolled
      ref={list}
      mountLimitFetch={false}
      onFetch={getCarViolationMobileList}
      onRefresh={reloadAll}
      keyExtractor={({ serialNum }) => serialNum}
      renderItem={({ item }) => <ViolationCard violation={item} isOpen={type === 'unFinished'} />}
    />
  );
}

function ViolationCard({ violation, isOpen }: { violation: Violation; isOpen: boolean }) {
  const navigation = useAppNavigation();
  // Both values go to the detail screen, which looks nothing up if either is missing.
  const { carId, serialNum } = violation;
  // Shows its extra row only in the unfinished tab, where a record closed by hand can still be
  // listed.
  const closedByHand = violation.manualAnnotationStatus?.name === WHETHER_YES.name;
  // An unfinished record with 3 days left is titled 处理倒计时：3天. A finished one gets no title, and
  // its title style is hidden.
  return (
    <ListItem
      headerStyle={styles.hidden}
      contentTitle={isOpen ? `处理倒计时：${violation.countDownDays ?? ''}天` : undefined}
      contentTitleStyle={isOpen ? styles.countdown : styles.hidden}
      contentData={[
        { label: '人为标注', value: '已完结', hide: !(isOpen && closedByHand) },
        { label: '处理状态', value: violation.handleType?.value },
        { label: '缴费状态', value: violation.fineType?.value },
        { label: '车牌号', value: carId },
        { label: '违法时间', value: violation.violationTime },
        { label: '违法行为', value: violation.violations },
      ]}
      btns={[{ label: '查看详情', onPress: () => navigation.push('ViolationQueryDetail', { carId, serialNum }) }]}
    />
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  countdown: { textAlign: 'right', fontSize: fontSize.big, color: color.label.tips },
});
