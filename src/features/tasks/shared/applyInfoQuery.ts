import { queryOptions } from '@tanstack/react-query';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { toast } from '@/platform/toast';
import { selectApplyInfo } from '../api';
import type { MileageApplyInfo } from '../types';

/** The cached mileage application of an order. */
export const applyInfoQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['selectApplyInfo', { orderId }],
    /** Null when it was lost: the order may have an application already. A refusal bars none. */
    async queryFn({ client, queryKey }): Promise<MileageApplyInfo | null> {
      const answer = await selectApplyInfo({ orderId });
      if (isSuccess(answer)) return { ...answer.data, orderId: answer.data?.orderId ?? orderId };
      if (answer?.message) toast.error(answer.message);
      return isAnswered(answer) ? (client.getQueryData<MileageApplyInfo | null>(queryKey) ?? { orderId }) : null;
    },
  });
