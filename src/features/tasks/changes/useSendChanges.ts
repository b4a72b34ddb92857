/*
 * Sends the three lists of a change as parallel requests, folds their answers into one for
 * `useSend`, and then closes the drawer and runs the form's own ending.
 */
import { insertAndUpdateOrderChangeByQrCode, insertOrderModify } from '@/core/api/orderModify';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { useSend } from '@/core/send/useSend';
import { insertAndUpdateOrderCarOcr } from '../api';
import { mineTask, reloadOrder } from '../model';
import type { OrderChanges } from '../types';

/** Side by side. It is a success when all were accepted, and lost when any answer was. */
async function sendChanges({ byQr, byOcr, byHand }: OrderChanges): Promise<Answer> {
  const answers = await Promise.all([
    ...byOcr.map((change) => insertAndUpdateOrderCarOcr(change)),
    ...byQr.map((change) => insertAndUpdateOrderChangeByQrCode(change)),
    ...(byHand.length > 0 ? [insertOrderModify(byHand)] : []),
  ]);
  // Three empty lists give undefined, since `every` holds for an empty array and `at(-1)` finds
  // nothing.
  if (answers.every(isSuccess)) return answers.at(-1);
  // A lost answer outweighs a refusal: success and refusal give the refusal, but refusal and lost
  // give undefined.
  return answers.every(isAnswered) ? answers.find((answer) => !isSuccess(answer)) : undefined;
}

/** Sends what a form changes on an order. */
export function useSendChanges<Args extends unknown[]>(
  orderId: string | undefined,
  prepare: (...args: Args) => Promise<OrderChanges | undefined> | OrderChanges | undefined,
  onDone: (changes: OrderChanges) => unknown,
) {
  return useSend(sendChanges, {
    prepare,
    about: orderId,
    // Only changes made by hand ask for a reload of the order.
    reread: ({ byHand }) => byHand.length > 0 && reloadOrder({ orderId }),
    onDone(_, changes) {
      mineTask.update({ hangingDrawerVisible: false });
      onDone(changes);
    },
  });
}
