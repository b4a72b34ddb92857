import { useRef } from 'react';
import type { LookUp } from '@/core/hooks/useLookUp';
import { type Answer, dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { updateDriver } from '../api';
import { driversOf, hasDrivers, planDriverChange } from '../rules/drivers';
import type { OrderValues } from '../rules/values';
import type { DriverChange, StoredOrder } from '../types';

/** One call for each order of the batch. It has succeeded only when all of them have. */
async function changeDrivers(changes: DriverChange[]): Promise<Answer> {
  const answers = await Promise.all(changes.map((change) => updateDriver(change)));
  return answers.every(isAnswered) ? (answers.find((answer) => !isSuccess(answer)) ?? answers[0]) : undefined;
}

export function useDriverChange(batch: LookUp<StoredOrder[]>) {
  const navigation = useAppNavigation();
  /** What was last sent: it may have changed some of the orders, or all of them unseen. */
  const tried = useRef<DriverChange[]>(undefined);

  async function prepare(values: OrderValues) {
    const held = tried.current ? await batch.reread() : batch.answer;
    const { changes, refusal } = planDriverChange(values, dataOf(held) ?? []);
    if (refusal && tried.current?.every((change) => hasDrivers(driversOf(values), change))) return tried.current;
    if (refusal) toast[refusal.kind](refusal.message);
    if (changes.length === 0) return undefined;
    tried.current = changes;
    return changes;
  }

  return useSend(changeDrivers, {
    prepare,
    find: batch.reread,
    isDone: (now, changes) =>
      changes.every((change) => now?.some((one) => one.id === change.id && hasDrivers(one, change))),
    canAmend: true,
    onDone: () => navigation.navigate('Home'),
  });
}
