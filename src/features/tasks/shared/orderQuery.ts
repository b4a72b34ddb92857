import { queryOptions } from '@tanstack/react-query';
import { dataOf } from '@/core/http/envelope';
import { selectOrderOne } from '../api';
import { withoutImpossibleTrailers } from '../rules';
import type { CostInfo } from '../types';

/** The cached order that the task detail, the drivers drawer and the step screens share. A failed load leaves it empty. */
export const orderQuery = (orderId = '') =>
  queryOptions({
    queryKey: ['selectOrderOne', { orderId }],
    queryFn: async (): Promise<CostInfo> => withoutImpossibleTrailers(dataOf(await selectOrderOne({ orderId })) ?? {}),
    retry: false,
  });
