/*
 * Shows the three report lists as tabs and handles filtering, submitting and deleting for them.
 * The rows, totals, filter and shown tab live in the caller's store, which is changed through
 * update; the page itself holds only handles to the lists and a note of which are out of date. A
 * new filter reloads the list in view at once and the others when they are next shown. Submitting
 * and deleting ask first, then send, and the lists are read again through reloadAfterChange.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterIcon } from '@/components/list/FilterIcon';
import { PagedList, type PagedListHandle } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { showCancelAlert } from '@/core/alerts';
import { NO_ANSWER } from '@/core/errorMessage';
import { type Answer, isSuccess, type Page } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { ThirdTabs } from '../shared/ThirdTabs';
import * as api from './api';
import { MaintainReportCard } from './MaintainReportCard';
import { ReportFilterDrawer } from './ReportFilterDrawer';
import type { ListQuery, Lists, ReportList } from './reportLists';
import { ITEMS_MISSING, withEnumNames } from './rules';
import { ledgerMark, sendLedger } from './sending';
import type { MaintainReport } from './types';

interface Props {
  title: string;
  lists: Lists;
  rejectedCount: number;
  update: (patch: Partial<Lists>) => void;
  loaders: Record<ReportList, (query: ListQuery) => Promise<Answer>>;
  /** Builds each list at its first showing and reloads it on a press of its tab, instead of on every change of tab. */
  lazy?: boolean;
  /** The lists to reload; they are reloaded whenever this changes. */
  refreshed?: readonly ReportList[];
  onAdd: () => void;
  onOpen: (report: MaintainReport, list: ReportList) => void;
  /** Whether a report can be submitted only with items. */
  needsItems?: boolean;
  /** Shows a changed report, and gives the list in view. */
  reloadAfterChange: () => Promise<Answer<Page<MaintainReport>>>;
}

const deleteReport = (id: Id) => api.deleteMaintainReport({ id });

/** The three tabs of reports under their filter: the page of both maintenance and greasing. */
export function ReportListPage({ lists, update, loaders, lazy, refreshed, ...props }: Props) {
  // The order matters: onIndexChange finds the list by its index here.
  const tabs: { key: ReportList; title: string; count?: number }[] = [
    { key: 'incomplete', title: '未完成' },
    { key: 'finished', title: '已完成' },
    { key: 'rejected', title: '驳回', count: props.rejectedCount },
  ];
  // An entry is missing or null while its list is not mounted, as with a lazy tab not yet shown,
  // so calls go through ?.
  const handles = useRef<Partial<Record<ReportList, PagedListHandle | null>>>({});
  /** The lists that have not been reloaded since the filter changed. */
  const outdated = useRef(new Set<ReportList>());

  // Clears the mark even if the list is not mounted yet; such a list has nothing old to show.
  function reload(list: ReportList) {
    outdated.current.delete(list);
    void handles.current[list]?.executeRefreshAction();
  }

  // Runs by reference, so callers have to pass a constant array and not build one in each render.
  useEffect(() => {
    for (const list of refreshed ?? []) void handles.current[list]?.executeRefreshAction();
  }, [refreshed]);
  // The store outlives the page, so filter, drawer and tab are reset on leaving. The cleanup also
  // runs if update changes, which therefore has to stay the same function between renders.
  useEffect(() => () => update({ searchForm: {}, drawerVisible: false, shownList: 'incomplete' }), [update]);

  // Its end is not awaited, or it would keep the mask up.
  const reread = () => void props.reloadAfterChange();
  const [submit, isSubmitting] = useSend(sendLedger, {
    record: (id: Id) => id,
    async prepare(id: Id) {
      // The full report is fetched before submitting, so that the items are checked and sent as
      // stored and not as the row in the list has them. If that fails, nothing is sent.
      const answer = await api.getMaintainReportDetail({ id });
      if (!isSuccess(answer)) return undefined;
      const report = answer.data;
      if (report && (!props.needsItems || report.accountMaintainDetails?.length))
        return { ledger: withEnumNames(report), isSubmission: true };
      // Reached when the items are missing or when the answer succeeded without a report;
      // returning nothing stops the send.
      toast.error(report ? ITEMS_MISSING : NO_ANSWER);
    },
    reread,
    mark: ledgerMark,
    // The rest is the stored report, which reads otherwise once it has been submitted.
    entriesOf: ({ ledger }) => ledger.id,
  });
  const [remove, isRemoving] = useSend(deleteReport, {
    record: (id) => id,
    reread,
    mark: HARMLESS_TWICE,
  });
  // A report without an id cannot be addressed on the server, so no question is asked for it.
  function confirm(question: string, action: (id: Id) => unknown, { id }: MaintainReport) {
    if (id !== undefined) showCancelAlert(question, () => action(id));
  }

  const renderList = (list: ReportList) => (
    <PagedList<MaintainReport>
      ref={(handle) => {
        // React passes null when the list unmounts, which clears the handle again.
        handles.current[list] = handle;
      }}
      dataSource={lists[`${list}Data`]}
      total={lists[`${list}Total`]}
      pageSize={lists.pageSize}
      restartKey={lists.reloads[list]}
      onFetch={loaders[list]}
      keyExtractor={(_, index) => index}
      renderItem={({ item }) => (
        <MaintainReportCard
          report={item}
          onOpen={() => props.onOpen(item, list)}
          onSubmit={() => confirm('确定要提报吗？', submit, item)}
          onDelete={() => confirm('确定要删除吗？', remove, item)}
        />
      )}
    />
  );

  return (
    <ScreenRoot
      title={props.title}
      loading={isSubmitting || isRemoving}
      headerRight={
        <View style={styles.actions}>
          <FilterIcon onPress={() => update({ drawerVisible: !lists.drawerVisible })} />
          <TouchableOpacityEm aria-label="新建" onPress={props.onAdd} style={styles.add}>
            <Text style={styles.plus}>+</Text>
          </TouchableOpacityEm>
        </View>
      }
    >
      <ThirdTabs
        routes={tabs}
        lazy={lazy}
        renderScene={({ route }) => renderList(route.key)}
        onTabPress={lazy ? ({ key }) => reload(key) : undefined}
        onIndexChange={(index) => {
          // An index outside the tabs keeps the list that was shown before.
          const shownList = tabs[index]?.key ?? lists.shownList;
          update({ shownList });
          // Eager tabs reload at every change. Lazy ones do so only if the filter has changed
          // since their last reload; otherwise a press on the tab does it.
          if (!lazy || outdated.current.has(shownList)) reload(shownList);
        }}
      />
      <ReportFilterDrawer
        isOpen={lists.drawerVisible}
        onClose={() => update({ drawerVisible: false })}
        onFilter={(searchForm) => {
          // The filter is stored before the reload is started, so that the list is not fetched
          // under the old one.
          update({ searchForm });
          // All three are marked, then the shown one is reloaded and unmarked: filtering on
          // 'finished' leaves 'incomplete' and 'rejected' marked until they are shown.
          outdated.current = new Set(tabs.map(({ key }) => key));
          reload(lists.shownList);
        }}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  actions: { width: 80, height: 44, flexDirection: 'row' },
  add: { width: 40, alignItems: 'center', justifyContent: 'center' },
  plus: { fontSize: 22 },
});
