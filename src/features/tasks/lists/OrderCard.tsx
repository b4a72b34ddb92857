/*
 * Draws one order as a card for both the ongoing and the finished lists; the caller supplies the
 * buttons. The finished flag swaps the planned mileage for the settled one and turns off the
 * trailer note.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import type { CardButton } from '@/components/list/ActionRow';
import { ListItem } from '@/components/list/ListItem';
import { color } from '@/components/theme';
import { WHETHER_NO_KEY } from '@/core/enums';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { taskBlue } from '@/icons/tabBar';
import { isInternalOrder, scheduleOf, withUnit } from '../rules';
import type { OrderListRow } from '../types';

interface Props {
  order: OrderListRow;
  finished?: boolean;
  /**
   * Heading above the card; FinishTaskScreen sets it on its first row only.
   */
  listTag?: string;
  btns: readonly CardButton[];
}

export function OrderCard({ order, finished = false, listTag, btns }: Props) {
  // Needs an explicit "no" from the server: an order without the field gets no note.
  const lacksTrailer = !finished && order.trailerNoFillIn?.key === WHETHER_NO_KEY;
  // Internal orders show their time in the SHOWN_TIME format, others just month and day.
  return (
    <ListItem
      listTag={listTag}
      contentTag={formatTime(order.time, isInternalOrder(order) ? SHOWN_TIME : 'MM月DD日 ')}
      icon={<Icons xml={taskBlue} size={20} />}
      headerTitle="运输任务"
      headerExtra={order.transportStatus?.value}
      contentTitle={scheduleOf(order)}
      contentTitleExtra={lacksTrailer ? '有车挂未填写' : undefined}
      contentTitleExtraStyle={styles.emphasis}
      contentData={[
        { label: '业务性质', value: order.orderType?.value },
        { label: '运输凭单号', value: order.id },
        { label: '车牌号', value: order.carId },
        finished
          ? { label: '结算里程', value: withUnit(order.statementMileage, '公里', '') }
          : { label: '计划里程', value: withUnit(order.plannedMileage, '公里', '') },
      ]}
      btns={btns}
    />
  );
}

const styles = StyleSheet.create({ emphasis: { color: color.font.textEmphasisTips } });
