/*
 * Shows the repair orders fetched through `repairTask.servicerSelectPage` as cards and opens one
 * of them on the detail route. What varies with an order's status comes from `rules`: dimming, the
 * prompt to begin work and the reason of a refusal. The screen holds no order state itself, so the
 * row handed to `renderItem` is the source for both the card and the navigation params.
 */
import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/list/ListItem';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useEnums } from '@/core/hooks/useEnums';
import type { ScreenProps } from '@/core/navigation/types';
import { repairTask } from '../orders/model';
import type { RepairOrder } from '../orders/types';
import { isClosed, isRepairDue, ledgerRemarkOf, rejectReason } from './rules';
import { BUSINESS_NATURE } from './schemas';

export default function RepairTaskScreen({ navigation }: ScreenProps<'RepairTask'>) {
  useEnums(BUSINESS_NATURE);

  // The remark is worked out from the list row and travels beside the id as `rejectRemark`, so it
  // can be null or undefined when the row carries no remark.
  const openDetail = (order: RepairOrder) =>
    navigation.navigate('RepairTaskDetail', { repairId: order.repairId, rejectRemark: ledgerRemarkOf(order) });

  // An open order gives `false` as `containerStyle`, and `rejectReason` gives undefined outside
  // the rejected statuses, so such a card has no reason line.
  return (
    <ScreenRoot title="维修任务">
      <TulvFlatList<RepairOrder>
        uncontrolled
        onFetch={repairTask.servicerSelectPage}
        keyExtractor={(order) => order.repairId}
        renderItem={({ item: order }) => (
          <ListItem
            containerStyle={isClosed(order) && styles.closed}
            headerTitle="维修任务"
            contentTitle={order.repairStatus?.value}
            contentTitleExtra={isRepairDue(order) ? '报价已通过，请开始维修' : undefined}
            contentSubTitle={rejectReason(order, ledgerRemarkOf(order))}
            contentData={[
              { label: '车牌号', value: order.carTrailerId },
              { label: '所属车队', value: order.fleetName },
              { label: '车辆品牌', value: order.carBrand },
              { label: '故障描述', value: order.faultDesc },
            ]}
            btns={[{ label: '查看详情', onPress: () => openDetail(order) }]}
          />
        )}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ closed: { opacity: 0.36 } });
