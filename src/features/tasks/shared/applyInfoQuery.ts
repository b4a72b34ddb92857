import { queryOptions } from '@tanstack/react-query';
import { isStartedQuietly } from '@/core/async/quietly';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { toast } from '@/platform/toast';
import { selectApplyInfo } from '../api';
import { hasApplication } from '../mileage/rules';
import type { MileageApplyInfo } from '../types';

/** The cached mileage application of an order. */
export const applyInfoQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['selectApplyInfo', { orderId }],
    /** A failure keeps a known application. Else null when it was lost: the order may have one by now. A refusal bars none. */
    async queryFn({ client, queryKey }): Promise<MileageApplyInfo | null> {
      const isQuiet = isStartedQuietly();
      const answer = await selectApplyInfo({ orderId });
      if (isSuccess(answer)) return { ...answer.data, orderId: answer.data?.orderId ?? orderId };
      if (answer?.message && !isQuiet) toast.error(answer.message);
      const held = client.getQueryData<MileageApplyInfo | null>(queryKey);
      if (held && (isQuiet || hasApplication(held))) return held;
      return isAnswered(answer) ? { orderId } : null;
    },
  });
