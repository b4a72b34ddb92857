/*
 * Lists the finished orders and gives each card the buttons for what can still be done afterwards:
 * details, event report, expenses, load, late vehicle checks and receipt. The rows live in the
 * finishTask model, which is filled from page one on arrival and has its paging reset on leaving.
 * Target screens learn the order either from route parameters or from a model that is set just
 * before navigating, so that step has to come first. The two check buttons ask the server before
 * they open anything.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import type { CardButton } from '@/components/list/ActionRow';
import { ScreenRoot } from '@/components/ScreenRoot';
import { showAlert } from '@/core/alerts';
import { createLatest } from '@/core/async/latestOnly';
import { byBody } from '@/core/async/singleFlight';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { ScreenProps } from '@/core/navigation/types';
import { useReadAgain } from '@/core/send/useReadAgain';
import { costApply } from '@/features/costs/report/model';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import { abnormalEvents } from '@/features/navigation/eventReport/model';
import { finishTask, holdOrder, isOpenOrder, mineTask } from '../model';
import { takesReceipt } from '../rules';
import type { OrderListRow } from '../types';
import { OrderCard } from './OrderCard';
import { FinishedList, loadFinishedPage } from './OrderList';
import { lateCheckRefusal, ORDER_CHECKS, type OrderCheck } from './rules';

export default function FinishTaskScreen({ navigation }: ScreenProps<'NewFinishTask'>) {
  const reload = useReadAgain(() => loadFinishedPage(1));
  useEffect(() => {
    void reload();
    return () => void finishTask.resetPaging();
  }, [reload]);

  const [lookUpChecks, isLookingUp] = useSingleFlight(carCheck._selectByOrderAndCheckType, byBody);
  // The creator itself is passed, so React calls it once and the presses of all renders share one
  // counter.
  const [nextPress] = useState(createLatest);

  // Holds the order, looks up whether this check exists, then either shows the refusal or opens
  // the check.
  async function openCheck(order: OrderListRow, checkType: OrderCheck) {
    const isLatest = nextPress();
    const orderId = order.id;
    holdOrder(order);
    const answer = await lookUpChecks([{ checkTypeEnum: checkType, orderId }]).catch(() => null);
    // The driver may have moved on during the look-up. The answer is dropped when the request
    // failed (null), another check was pressed since, the screen lost focus or another order
    // became the open one; otherwise a late answer would pull him to the wrong page.
    if (!answer?.data || !isLatest() || !navigation.isFocused() || !isOpenOrder(orderId)) return;
    // An empty answer counts as no check made, so the time limit alone then decides.
    const refusal = lateCheckRefusal(order, checkType, Boolean(answer.data[0]?.exist), dayjs());
    if (refusal) showAlert(refusal);
    else navigation.navigate('CarCheck', { checkType, orderId, title: ORDER_CHECKS[checkType].title });
  }

  function buttonsOf(order: OrderListRow): CardButton[] {
    const orderId = order.id;
    return [
      {
        label: '查看详情',
        onPress: () => navigation.navigate('NewCostDetail', { title: '运输完成', id: orderId, isView: true }),
      },
      {
        label: '事件上报',
        onPress() {
          abnormalEvents.update({ orderId });
          void mineTask.selectOrderOne({ orderId });
          navigation.navigate('NewEventReport');
        },
      },
      {
        label: '费用报销',
        onPress() {
          costApply.update({ queryInfo: { orderId } });
          navigation.navigate('IncidentReporting');
        },
      },
      {
        label: '载重录入',
        onPress() {
          holdOrder(order);
          // The source name makes LoadCarScreen read the finished list again after saving, instead
          // of the single order.
          navigation.navigate('LoadCar', { pushPageNameSource: 'FinishTask' });
        },
      },
      { label: '出车检查', onPress: () => openCheck(order, 'DISPATCH_CAR_CHECK') },
      { label: '收车检查', onPress: () => openCheck(order, 'RECEIVE_CAR_CHECK') },
      {
        label: '回单上传',
        hide: !takesReceipt(order),
        onPress: () => navigation.navigate('Receipt', { orderId, type: 'Receipt' }),
      },
    ];
  }

  return (
    <ScreenRoot title="已完成任务" loading={isLookingUp}>
      <FinishedList
        renderCard={(order, index) => (
          <OrderCard finished order={order} listTag={index === 0 ? '已完成任务' : undefined} btns={buttonsOf(order)} />
        )}
      />
    </ScreenRoot>
  );
}
