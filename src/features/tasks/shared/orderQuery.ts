import { queryOptions } from '@tanstack/react-query';
import { answeredData } from '@/core/http/apiQuery';
import { selectOrderOne } from '../api';
import { beginOrderReading } from '../model';
import { withoutImpossibleTrailers } from '../rules';
import type { Order } from '../types';

/** The cached order that the task detail, the drivers drawer and the step screens share. A failed reading keeps it. */
export const orderQuery = (orderId = '') =>
  queryOptions({
    queryKey: ['selectOrderOne', { orderId }],
    async queryFn(query): Promise<Order> {
      const finish = beginOrderReading(orderId);
      const order = withoutImpossibleTrailers(answeredData(await selectOrderOne({ orderId }), query) ?? {});
      if (order.id) finish(order);
      return order;
    },
    retry: false,
  });
