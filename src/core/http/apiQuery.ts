import { queryOptions } from '@tanstack/react-query';
import { type Answer, tulvFetch } from './envelope';

/**
 * Options for `useQuery`, keyed by the endpoint's name and its parameters.
 * The query holds the answer's `data` (null when there is none) and fails unless the code is 1.
 */
export const apiQuery = <Params, Data>(
  name: string,
  endpoint: (params: Params) => Promise<Answer<Data>>,
  params: NoInfer<Params>,
) =>
  queryOptions({
    queryKey: params === undefined ? [name] : [name, params],
    queryFn: async (): Promise<Data | null> => (await tulvFetch(endpoint, params)).data ?? null,
  });
