import { useRef } from 'react';
import type { LookUp } from '@/core/hooks/useLookUp';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { updateDriver } from '../api';
import { planDriverChange } from '../rules/drivers';
import type { OrderValues } from '../rules/values';
import type { DriverChange, StoredOrder } from '../types';

/** One call for each order of the batch. It has succeeded only when all of them have. */
async function changeDrivers(changes: DriverChange[]): Promise<Answer> {
  const answers = await Promise.all(changes.map((change) => updateDriver(change)));
  return answers.every(isAnswered) ? (answers.find((answer) => !isSuccess(answer)) ?? answers[0]) : undefined;
}

export function useDriverChange(batch: LookUp<StoredOrder[]>) {
  const navigation = useAppNavigation();
  /** What was sent before may have changed some of the orders, or all of them unseen. */
  const hasSent = useRef(false);

  function prepare(values: OrderValues) {
    const { changes, refusal } = planDriverChange(values, batch.data ?? [], hasSent.current);
    if (refusal) toast[refusal.kind](refusal.message);
    if (changes.length === 0) return undefined;
    hasSent.current = true;
    return changes;
  }

  return useSend(changeDrivers, {
    prepare,
    mark: HARMLESS_TWICE,
    onDone: () => navigation.navigate('Home'),
  });
}
