import dayjs from 'dayjs';
import { useEffect, useRef } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { requireAnswers } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useSend } from '@/core/send/useSend';
import { carCheck, useChecksRead, useOrderChecks } from '@/features/inspections/vehicleCheck/model';
import { alert } from '@/platform/alert';
import { toast } from '@/platform/toast';
import { updateAuditStatus, updateStartShipping } from '../api';
import { orderNow, refreshOrder, reloadOrder } from '../model';
import type { Order } from '../types';
import { nextCheckType, openCarCheck } from './openCarCheck';
import { isChangeDue, isChanged, isOffered, type TransportChange, transportQuestion } from './rules';
import type { CheckOrderInfo } from './useAssignmentCheck';

const ENDPOINTS = { start: updateStartShipping, finish: updateAuditStatus };
const MADE = { start: '运输已开始', finish: '运输已结束' };

const sendChange = ({ change, orderId }: { change: TransportChange; orderId?: string }) =>
  ENDPOINTS[change]({ orderId });

/**
 * Starts and ends the transport. A missing vehicle check comes first, and the change then follows by itself. Dispatch and the
 * co-driver can do both as well, so each step goes by the order as it is then.
 */
export function useTransport(order: Order, checkOrderInfo: CheckOrderInfo) {
  const orderId = order.id;
  const { isDispatchCarCheck, isReceiveCarCheck, canStart, canEnd } = useOrderChecks();
  const checksRead = useChecksRead(orderId);
  const sentToCheck = useRef(false);
  const [send, isChanging, isSending] = useSend(sendChange, {
    async prepare(change: TransportChange) {
      const now = await orderNow(order);
      if (isChangeDue(change, now)) return { change, orderId };
      if (isChanged(change, now)) toast.info(MADE[change]);
    },
    record: (change) => [change, orderId],
    reread: () => reloadOrder({ orderId }),
  });

  const onConfirmed = useEvent((change: TransportChange) => {
    // Others may have made it while he was asked.
    if (isChanged(change, order)) return toast.info(MADE[change]);
    if (!orderId || !requireAnswers(checksRead)) return;
    const isChecked = change === 'start' ? isDispatchCarCheck : isReceiveCarCheck;
    if (isChecked && isChangeDue(change, order)) return void send(change);
    sentToCheck.current = true;
    // Of a transport that others have started, this phone may know no dispatch check. It is too late for one.
    const checkType = nextCheckType(isDispatchCarCheck || isChanged('start', order));
    openCarCheck(order, { checkType, normalProcess: true });
  });

  // The flags are used up even when no change is due, or they would act later without a press.
  const onChecked = useEvent((change: TransportChange) => {
    carCheck.setOrderChecks({ orderId, canStart: false, canEnd: false });
    if (sentToCheck.current) {
      void refreshOrder(orderId);
      void send(change);
    }
    sentToCheck.current = false;
  });

  useEffect(() => {
    if (canStart || canEnd) onChecked(canStart ? 'start' : 'finish');
  }, [canStart, canEnd, onChecked]);

  const [changeTransStatus, isWaiting] = useSingleFlight((change: TransportChange) =>
    checkOrderInfo(async () => {
      const now = await orderNow(order);
      if (!isOffered(change, now)) return toast.info(MADE[change]);
      alert({
        ...transportQuestion(change, now, dayjs()),
        buttons: [
          { text: '取消', style: 'cancel' },
          { text: '确认', onPress: () => onConfirmed(change) },
        ],
      });
    }),
  );
  return { changeTransStatus, isWaiting, isChanging, isSending };
}
