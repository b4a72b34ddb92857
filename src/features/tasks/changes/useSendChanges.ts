import { insertAndUpdateOrderChangeByQrCode, insertOrderModify, selectModifyList } from '@/core/api/orderModify';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { useSend } from '@/core/send/useSend';
import { insertAndUpdateOrderCarOcr } from '../api';
import { mineTask, reloadOrder } from '../model';
import type { OrderChanges } from '../types';
import { type ChangeForm, isWaiting } from './rules';

/** Side by side. It is a success when all were accepted, and lost when any answer was. */
async function sendChanges({ byQr, byOcr, byHand }: ChangeForm): Promise<Answer> {
  const answers = await Promise.all([
    ...byOcr.map((change) => insertAndUpdateOrderCarOcr(change)),
    ...byQr.map((change) => insertAndUpdateOrderChangeByQrCode(change)),
    ...(byHand.length > 0 ? [insertOrderModify(byHand)] : []),
  ]);
  if (answers.every(isSuccess)) return answers.at(-1);
  return answers.every(isAnswered) ? answers.find((answer) => !isSuccess(answer)) : undefined;
}

/** Sends what a form changes on the open order. After a lost answer the requests that await their audit tell of it. */
export function useSendChanges<Args extends unknown[]>(
  prepare: (...args: Args) => Promise<ChangeForm | undefined> | ChangeForm | undefined,
  onDone: (changes: OrderChanges) => unknown,
) {
  return useSend(sendChanges, {
    prepare,
    find: ({ orderId }) => selectModifyList({ orderId }),
    refresh: ({ byHand, orderId }) => byHand.length > 0 && reloadOrder({ orderId }),
    isDone: isWaiting,
    onDone(_, changes) {
      mineTask.update({ hangingDrawerVisible: false });
      onDone(changes);
    },
  });
}
