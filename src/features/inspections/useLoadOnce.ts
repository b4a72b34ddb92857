import { useQuery } from '@tanstack/react-query';
import { useId } from 'react';
import type { Endpoint } from '@/core/http/endpoints';
import { dataOf } from '@/core/http/envelope';

/** Loads for this visit of the screen alone: a form keeps its first values, so it must not open on a cached answer. */
export function useLoadOnce<Body, Data>(name: string, endpoint: Endpoint<Body, Data>, body: NoInfer<Body>) {
  const visit = useId();
  return useQuery({ queryKey: [name, body, visit], queryFn: async () => dataOf(await endpoint(body)), gcTime: 0 });
}
