/*
 * Lists the inspections of one tab and offers the operations allowed on each. Reloading runs
 * through the query cache: invalidating this tab's key runs its query, which tells the list to
 * refresh, and the list then fetches its rows through `getAnnualListApi`. The rows therefore live
 * in the list component, not in the cache. Opening and editing lead to the detail screen, while
 * deleting happens here.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { ListItem } from '@/components/list/ListItem';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { showCancelAlert } from '@/core/alerts';
import { byBody } from '@/core/async/singleFlight';
import { isAnswered } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { deleteAnnualApi, getAnnualListApi } from './api';
import { listQuery, reloadAnnualList } from './queries';
import { ANNUAL_ORANGE, type AnnualTab, type Operation, operationsOf } from './rules';
import type { AnnualFilter, AnnualId, AnnualInspectionCost } from './types';

/** The records of one audit status. */
export function ListComponent({ tab }: { tab: AnnualTab }) {
  const navigation = useAppNavigation();
  const list = useRef<TulvFlatListHandle<AnnualInspectionCost, AnnualFilter>>(null);
  // The query is run for its effect, and its result is ignored. The list is reached through a ref,
  // and the optional call does nothing while no list is mounted.
  useQuery(listQuery(tab.key, () => void list.current?.executeRefreshAction({ queryData: { status: tab.status } })));

  // Deleting touches this tab's rows and the badges, so the other tabs are not reloaded.
  const reread = () => reloadAnnualList(tab.key);
  const [remove] = useSend(deleteAnnualApi, {
    record: byBody,
    reread,
    mark: HARMLESS_TWICE,
    // It may be in its second audit by now.
    onFailed: (answer) => isAnswered(answer) && reread(),
    tell: '',
  });

  function run(operation: Operation, id: AnnualId) {
    // Deleting asks for confirmation first. Of the other operations, "编辑" opens the form and
    // anything else opens the read-only view.
    if (operation !== '删除') navigation.navigate('AnnualDetail', { type: operation === '编辑' ? 'edit' : 'view', id });
    else showCancelAlert('确定删除吗？', () => remove({ id }));
  }

  // The first page comes through the query above, and `mountLimitFetch` is off. Pulling down calls
  // `reloadAnnualList` without a tab, so the badges and the other tabs' lists are invalidated too.
  // Rows are keyed by `inspectionNo`, but operations go by `id`.
  return (
    <TulvFlatList<AnnualInspectionCost, AnnualFilter>
      ref={list}
      uncontrolled
      mountLimitFetch={false}
      onFetch={getAnnualListApi}
      onRefresh={() => reloadAnnualList()}
      keyExtractor={(record) => record.inspectionNo}
      renderItem={({ item: record, index }) => (
        <ListItem
          headerTitle={`序号${index + 1}：${record.carId ?? ''}`}
          headerExtra={
            <View style={styles.links}>
              {operationsOf(tab, record).map((operation) => (
                <Pressable
                  key={operation}
                  role="button"
                  aria-label={operation}
                  onPress={() => run(operation, record.id)}
                >
                  <Text style={styles.link}>{operation}</Text>
                </Pressable>
              ))}
            </View>
          }
          contentData={[
            { label: '年审单编码', value: record.inspectionNo },
            { label: '审核状态', value: record.auditStatus?.value },
            { label: '总费用', value: record.totalExp },
          ]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', gap: 16 },
  link: { fontSize: size.minor, color: ANNUAL_ORANGE },
});
