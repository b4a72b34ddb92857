/*
 * Shows a kind's inspections as a paged list of cards, narrowed by the filter its parent passes.
 * Pages come from onFetch, withDayHeadings adds the day headings, and the button of a card opens
 * the record in the handling screen. A parent can refresh the list through the handle it receives
 * by ref.
 */
import type { Ref } from 'react';
import { List } from '@/components/list/List';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import type { EnumRecord } from '@/core/enums';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { selectPage } from '../api';
import type { InspectionKind } from '../kinds';
import type { RecordFilter } from '../types';
import { companionNames, type DatedRow, withDayHeadings } from './rules';

export type RecordListHandle = TulvFlatListHandle<DatedRow>;

interface Props {
  kind: InspectionKind;
  filter: RecordFilter;
  /** The mode in which a card opens its record. */
  opensAs: EnumRecord;
  showsBatch?: boolean;
  /** False holds the first load back. */
  active?: boolean;
  ref?: Ref<RecordListHandle>;
}

export function RecordList({ kind, filter, opensAs, showsBatch = false, active, ref }: Props) {
  const navigation = useAppNavigation();
  // The mode is the list's, not the row's own status, so a pending record listed with END still
  // opens as an ended one.
  const open = ({ checkId }: DatedRow) => navigation.navigate(kind.routes.handle, { checkStatus: opensAs, checkId });

  // The subtitle shows the handling time, or the creation time while there is none; `||` lets an
  // empty string fall back as well. 无 appears when a record carries no list of companions.
  return (
    <TulvFlatList<DatedRow>
      ref={ref}
      uncontrolled
      mountLimitFetch={active}
      onFetch={(paging) => selectPage({ ...paging, queryData: { dataType: kind.recordDataType, ...filter } })}
      formatDataSource={withDayHeadings}
      keyExtractor={(row) => row.checkId}
      renderItem={({ item: row }) => (
        <List.Item
          contentTag={row.dayHeading}
          headerTitle={row.carTrailerId}
          headerExtra={formatTime(row.createTime, 'HH:mm')}
          contentTitle={row.checkStatus?.value}
          contentSubTitle={formatTime(row.handleUserPojo?.handleTime || row.createTime, SHOWN_TIME)}
          contentData={[
            { label: '提交人', value: row.createName },
            { label: '同行巡检人', value: companionNames(row, ',') ?? '无' },
            { label: '批次号', value: row.batchNumber, hide: !showsBatch },
          ]}
          btns={[{ label: '查看详情', onPress: () => open(row) }]}
        />
      )}
    />
  );
}
