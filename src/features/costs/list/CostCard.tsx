/*
 * Draws one cost record and decides which buttons it offers and where they lead. The texts come
 * from the list rules; the kind of list and the record's audit state select the buttons. Whether
 * the record may still be changed is worked out once per drawing, so the label of the first button
 * and the screen it opens agree.
 */
import { List } from '@/components/list/List';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { costApply } from '../report/model';
import type { CostListRow } from '../report/types';
import { cardLines, groupTag, type ListKind, mayChange } from './rules';

export function CostCard({ row, index, kind }: { row: CostListRow; index: number; kind: ListKind }) {
  const navigation = useAppNavigation();
  const { id } = row;
  const canChange = mayChange(row, kind.whetherSupplement, Date.now());
  // Lists with sign 1 show neither confirmation button. With sign 2 a waiting record offers the
  // confirmation, and an already confirmed one only shows its state.
  const confirmationIs = (status: string) => kind.sign === 2 && (row.auditStatus?.name ?? status) === status;

  function open() {
    if (!kind.isDriver) {
      // The shared flag is set before navigating, so the opened screen finds the right mode at its
      // first drawing.
      costApply.update({ isServiceView: !canChange });
      const params = { id, type: kind.whetherSupplement ? 'makeUp' : 'input' } as const;
      navigation.navigate(canChange ? 'AddOil' : 'AddOilDetail', params);
    } else if (canChange) navigation.navigate('IncidentReporting', { id, pushPageNameSource: 'ManageCost' });
    else navigation.navigate('IncidentReportingDetail', { id });
  }

  return (
    <List.Item
      listTag={groupTag(row, index, kind)}
      contentTag={formatTime(row.happenTime, SHOWN_TIME) ?? '-'}
      headerTitle={row.carCostApplyConfigName}
      contentTitle={`¥${row.cost ?? ''}元`}
      contentData={cardLines(row, kind)}
      btns={[
        { label: canChange ? '修改上报费用' : '查看详情', hide: kind.sign !== 1, onPress: open },
        {
          label: '去确认',
          hide: !confirmationIs('AUDITSTATUS_WAIT'),
          onPress: () => navigation.navigate('DriverConfitmDetail', { id }),
        },
        { label: '已确认', hide: !confirmationIs('AUDITSTATUS_ALREADY') },
        {
          label: '修改图片',
          hide: !kind.allowModifyPicture,
          onPress: () => navigation.navigate('AddOilEditImage', { id }),
        },
      ]}
    />
  );
}
