/*
 * Shows one inventory task as a card. The title, status and thumbnails come from cardOf and the
 * buttons from cardButtons, while the labelled rows read the task's own fields. Which rows appear
 * follows the task's state: time and address need isInventoried, and the reason for a rejection
 * needs isRejected.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { color } from '@/components/theme';
import { garyReportSvg } from '@/icons/records';
import { AnnexedListItem } from '@/media/AnnexedListItem';
import { cardButtons, cardOf, isInventoried, isRejected, type TaskActions } from '../rules';
import type { InventoryTask } from '../types';

/**
 * The plate row has no hide condition, so it is passed on even without a carTrailerId, whereas an
 * empty fleetName hides its row.
 */
export function VehicleCard({ task, actions }: { task: InventoryTask; actions: TaskActions }) {
  const { title, status, thumbnails } = cardOf(task);
  return (
    <AnnexedListItem
      icon={<Icons xml={garyReportSvg} size={18} />}
      headerTitle={title}
      contentTitle={status}
      contentTitleExtra={task.carIdGetType?.value}
      contentTitleExtraStyle={styles.capture}
      contentData={[
        { label: '车牌号', value: task.carTrailerId },
        { label: '所属车队', value: task.fleetName, hide: !task.fleetName },
        { label: '盘点时间', value: task.inventoryTime, hide: !isInventoried(task) },
        { label: '盘点地址', value: task.inventoryAddress, hide: !isInventoried(task) },
        { label: '驳回原因', value: task.auditRemark, hide: !isRejected(task) },
      ]}
      annexList={thumbnails}
      btns={cardButtons(task, actions)}
    />
  );
}

const styles = StyleSheet.create({ capture: { color: color.font.textEmphasisTips } });
