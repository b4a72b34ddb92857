/*
 * Shows the stored claims page by page with a filter panel, and opens one to correct or to view.
 * The rows, the filter choice and the panel's visibility live in the dailyReport store: the paged
 * list asks the store for pages and draws what arrives there. A new filter choice refreshes the
 * list, and so does a changed revision, which takes the reread path instead of the normal one.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { List } from '@/components/list/List';
import { PagedList, type PagedListHandle } from '@/components/paging/PagedList';
import { common } from '@/components/theme';
import type { EnumGroups } from '@/core/enums';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { FilterPanel } from '../../shared/FilterPanel';
import { chipSection, enumSection, type FilterChoice, statusSections } from '../../shared/filterSections';
import { dailyReport } from '../model';
import { COST_ITEMS, isRejected } from '../rules';
import type { ClaimId, ClaimRow } from '../types';

const PERIODS = [3, 6, 12].map((months) => ({ label: `${months}个月`, value: months }));

function filterOptions(groups: EnumGroups) {
  // The pair is taken apart so that the period can stand between payment and audit.
  const [payment, audit] = statusSections(groups);
  // muilt comes after the spread, so it wins over whatever chipSection sets.
  const period = { ...chipSection('时间', 'startCreateTime', PERIODS), muilt: false };
  return [enumSection('费用项', 'costItemList', groups, COST_ITEMS), payment, period, audit];
}

/**
 * The mode is written before the claim is asked for, because the form takes formType and isView
 * from the store once, at its mount, and would miss a later change. Viewing also asks for the
 * trail, without waiting for the claim.
 */
function openClaim(id: ClaimId, formType: 'edit' | 'view') {
  const isView = formType === 'view';
  dailyReport.update({ isView, formType });
  void dailyReport.selectDailyCostApplyById({ dailyCostApplyId: id, includeDetailFlag: true });
  if (isView) void dailyReport.selectDailyCostContainOaApproveById({ id });
}

const closeFilter = () => dailyReport.update({ modalVisible: false });

/**
 * Travels from the refresh call through PagedList to onFetch, where it picks the reread over the
 * normal fetch and is taken off the query.
 */
interface Reread {
  /** After a change. */
  isReread: true;
}

export function ClaimList() {
  const { dataSource, total, pageSize, modalVisible, queryData, revision } = useModel(dailyReport, (state) => state);
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const list = useRef<PagedListHandle<Reread>>(null);
  const navigation = useAppNavigation();
  // The press acts after a pause. If a claim has opened by then, this one's blocks must not end up in its form.
  const open = useDebounced((id: ClaimId, formType: 'edit' | 'view') => {
    if (navigation.isFocused()) openClaim(id, formType);
  });
  // The refresh is given no filter, so the choice has to be in the store before it starts. The
  // same update closes the panel.
  const query = useDebounced((choice: FilterChoice) => {
    dailyReport.update({ queryData: choice, modalVisible: false });
    void list.current?.executeRefreshAction();
  });

  // The effect below also runs at the mount, when nothing has changed yet. If the list mounts at
  // revision 4, that run is skipped and a change to 5 rereads.
  const firstRevision = useRef(revision);
  useEffect(() => {
    if (revision !== firstRevision.current) void list.current?.executeRefreshAction({ isReread: true });
  }, [revision]);

  return (
    <View style={common.flex1}>
      <PagedList<ClaimRow, Reread>
        ref={list}
        onFetch={({ isReread, ...query }) =>
          isReread ? dailyReport.rereadMobilePage(query) : dailyReport.selectMobilePage(query)
        }
        dataSource={dataSource}
        total={total}
        pageSize={pageSize}
        keyExtractor={({ dailyCostApplyId }) => dailyCostApplyId}
        renderItem={({ item }) => <ClaimCard claim={item} onOpen={open} />}
      />
      <FilterPanel
        visible={modalVisible}
        filterOptions={filterOptions(enumDatas)}
        initialChoice={queryData}
        onQuery={query}
        onDismiss={closeFilter}
      />
    </View>
  );
}

/**
 * Gets the debounced open from the list, so its buttons share one pause and one focus check.
 */
function ClaimCard({ claim, onOpen }: { claim: ClaimRow; onOpen: typeof openClaim }) {
  // A row without a detail group falls back to an empty object, which leaves the times and the
  // place undefined instead of throwing.
  const { startTime, endTime, location } = claim.dailyCostApplyDetailGroupVo ?? {};
  // Rejection reveals both the auditor's reason and the button to correct the claim. Viewing is
  // offered in any state.
  const rejected = isRejected(claim);
  return (
    <List.Item
      headerTitle={claim.costItem?.value}
      headerExtra={claim.payStatus?.value}
      contentTitle={`¥${claim.totalCost ?? ''}元`}
      contentTitleExtra={[startTime, endTime].map((time) => formatTime(time, SHOWN_TIME)).join('-')}
      contentData={[
        { label: '地点', value: location },
        { label: '审核状态', value: claim.auditStatus?.value },
        { label: '不通过原因', value: claim.auditRemark, hide: !rejected },
      ]}
      btns={[
        { label: '修改上报信息', hide: !rejected, onPress: () => onOpen(claim.dailyCostApplyId, 'edit') },
        { label: '查看上报信息', onPress: () => onOpen(claim.dailyCostApplyId, 'view') },
      ]}
    />
  );
}
