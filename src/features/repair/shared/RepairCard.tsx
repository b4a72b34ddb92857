/*
 * Presents one repair order as a list card showing its status, id, plate and fault, with a single
 * button that calls `onOpen`. Navigation is left to the caller, so lists with different detail
 * screens can share the card.
 */
import { Icons } from '@/components/Icons';
import { ListItem } from '@/components/list/ListItem';
import { garyReportSvg } from '@/icons/records';
import type { RepairOrder } from '../orders/types';

/** A repair application in the driver's or the fleet's list. */
export function RepairCard({ order, onOpen }: { order: RepairOrder; onOpen: () => void }) {
  return (
    <ListItem
      icon={<Icons xml={garyReportSvg} size={18} />}
      headerTitle="维修申请"
      contentTitle={order.repairStatus?.value}
      contentData={[
        { label: '工单号', value: order.repairId },
        { label: '车牌号', value: order.carTrailerId },
        { label: '故障描述', value: order.faultDesc },
      ]}
      btns={[{ label: '查看详情', onPress: onOpen }]}
    />
  );
}
