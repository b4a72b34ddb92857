/*
 * Checks the chosen car with the server and sends the form's outcome, either a new batch in one
 * call or driver changes in one call each. Both ways of sending share one runner and therefore one
 * `isSending` flag.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { checkCarTrailerId } from '@/core/api/basicData';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import type { Navigation } from '@/core/navigation/types';
import { toast } from '@/platform/toast';
import { order } from '../model';
import { planDriverChange } from '../rules/drivers';
import type { OrderValues } from '../rules/values';
import type { OrderEntryRecord, StoredOrder } from '../types';

/** Warns of a car that the server objects to. The order may be sent all the same. */
export function useCarCheck(carId: string | undefined) {
  useEffect(() => {
    if (!carId) return;
    let isChosen = true;
    void checkCarTrailerId({ carTrailerId: carId }).then((answer) => {
      if (isChosen && isAnswered(answer) && !isSuccess(answer) && answer?.message) showAlert(answer.message);
    });
    // Runs when another car is chosen or the form unmounts, so a late answer about the earlier car
    // raises no alert.
    return () => {
      isChosen = false;
    };
  }, [carId]);
}

/** The two ways of sending. Each leaves for the workbench only when all of its calls have succeeded. */
export function useOrderActions(detailInfo: readonly StoredOrder[]) {
  const navigation = useNavigation<Navigation>();

  // Takes a function rather than promises, so no request starts until the runner calls it.
  const [send, isSending] = useSingleFlight(async (start: () => Promise<Answer>[]) => {
    const answers = await Promise.all(start());
    // A single failed call keeps the user on the form, with no success message.
    if (!answers.every(isSuccess)) return;
    const message = answers[0]?.message;
    if (message) toast.success(message);
    // The user may have moved to another screen meanwhile and should not be pulled away from it.
    if (navigation.isFocused()) navigation.navigate('Home');
  });

  const submitBatch = (batch: OrderEntryRecord[]) => send(() => [order.insertOrderBatchList(batch)]);

  function submitModify(values: OrderValues) {
    const { changes, refusal } = planDriverChange(values, detailInfo);
    if (refusal) toast[refusal.kind](refusal.message);
    // The length check matters: `every` is true for an empty list, so sending no changes would
    // still lead to the workbench.
    if (changes.length > 0) void send(() => changes.map((change) => order.updateDriver(change)));
  }

  return { submitBatch, submitModify, isSending };
}
