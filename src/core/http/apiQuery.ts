import { type QueryFunctionContext, queryOptions, type UseQueryResult } from '@tanstack/react-query';
import { NO_ANSWER } from '../errorMessage';
import type { Awaiting } from '../hooks/useLookUp';
import { type Answer, BusinessError, dataOf, isAnswered, isRefusal, isSuccess, tulvFetch } from './envelope';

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

/**
 * For a query's function: `dataOf`, but a lost call fails the query, which then keeps the answer that it holds. Given the
 * `query`, so does a refusal once there is something to keep.
 */
export function answeredData<Data>(answer: Answer<Data>, query?: Pick<QueryFunctionContext, 'client' | 'queryKey'>) {
  if (!isAnswered(answer)) throw new Error(answer?.message || NO_ANSWER);
  if (answer && !isSuccess(answer) && query?.client.getQueryData(query.queryKey)) throw new BusinessError(answer);
  return dataOf(answer);
}

/** Such a query as `LoadAgain` and `requireAnswers` read it: lost while its last read has had no answer. */
export function awaitingOf({ error, isFetching, data, refetch }: UseQueryResult): Awaiting {
  const settled = error && !isRefusal(error) && !isFetching ? 'lost' : 'answered';
  return { status: isFetching && data === undefined ? 'pending' : settled, reload: () => refetch() };
}
