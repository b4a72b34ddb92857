import dayjs from 'dayjs';
import { useEffect, useRef } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { requireAnswers } from '@/core/hooks/useLookUp';
import { useSend } from '@/core/send/useSend';
import { carCheck, useChecksRead, useOrderChecks } from '@/features/inspections/vehicleCheck/model';
import { alert } from '@/platform/alert';
import { updateAuditStatus, updateStartShipping } from '../api';
import { reloadOrder } from '../model';
import type { Order } from '../types';
import { nextCheckType, openCarCheck } from './openCarCheck';
import { isChangeDue, isChanged, type TransportChange, transportQuestion } from './rules';

const ENDPOINTS = { start: updateStartShipping, finish: updateAuditStatus };

const sendChange = ({ change, orderId }: { change: TransportChange; orderId?: string }) =>
  ENDPOINTS[change]({ orderId });

/** Starts and ends the transport. A missing vehicle check comes first, and the change then follows by itself. */
export function useTransport(order: Order) {
  const orderId = order.id;
  const { isDispatchCarCheck, isReceiveCarCheck, canStart, canEnd } = useOrderChecks();
  const checksRead = useChecksRead(orderId);
  const sentToCheck = useRef(false);
  const [send] = useSend(sendChange, {
    prepare: (change: TransportChange) => ({ change, orderId }),
    record: (change) => [change, orderId],
    reread: () => reloadOrder({ orderId }),
    isDone: (held, { change }) => held !== null && isChanged(change, held),
  });

  const onConfirmed = useEvent((change: TransportChange) => {
    if (!orderId || !requireAnswers(checksRead)) return;
    const isChecked = change === 'start' ? isDispatchCarCheck : isReceiveCarCheck;
    if (isChecked && isChangeDue(change, order)) return void send(change);
    sentToCheck.current = true;
    openCarCheck(order, { checkType: nextCheckType(isDispatchCarCheck), normalProcess: true });
  });

  // The flags are used up even when no change is due, or they would act later without a press.
  const onChecked = useEvent((change: TransportChange) => {
    carCheck.setOrderChecks({ orderId, canStart: false, canEnd: false });
    if (sentToCheck.current && isChangeDue(change, order)) void send(change);
    sentToCheck.current = false;
  });

  useEffect(() => {
    if (canStart || canEnd) onChecked(canStart ? 'start' : 'finish');
  }, [canStart, canEnd, onChecked]);

  return function changeTransStatus(change: TransportChange) {
    alert({
      ...transportQuestion(change, order, dayjs()),
      buttons: [
        { text: '取消', style: 'cancel' },
        { text: '确认', onPress: () => onConfirmed(change) },
      ],
    });
  };
}
