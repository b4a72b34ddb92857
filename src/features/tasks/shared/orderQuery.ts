import { queryOptions } from '@tanstack/react-query';
import { answeredData } from '@/core/http/apiQuery';
import { selectOrderOne } from '../api';
import { withoutImpossibleTrailers } from '../rules';
import type { Order } from '../types';

/** The cached order that the task detail, the drivers drawer and the step screens share. A lost read keeps it. */
export const orderQuery = (orderId = '') =>
  queryOptions({
    queryKey: ['selectOrderOne', { orderId }],
    queryFn: async (): Promise<Order> =>
      withoutImpossibleTrailers(answeredData(await selectOrderOne({ orderId })) ?? {}),
    retry: false,
  });
