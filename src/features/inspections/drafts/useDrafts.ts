import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import { dataOf, isAnswered } from '@/core/http/envelope';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { deleteTemp } from '../api';
import type { InspectionKind } from '../kinds';
import type { InspectionId } from '../types';
import { draftsBody, inspectionDrafts } from './model';

export const draftsQuery = (kind: InspectionKind) =>
  queryOptions({
    queryKey: ['selectPageTemp', draftsBody(kind)],
    queryFn: async (query) => answeredData(await inspectionDrafts.selectPageTemp(kind), query)?.rows ?? [],
    enabled: false,
    retry: false,
  });

/** The user's drafts of one kind, fetched whenever the screen gains focus. */
export function useDrafts(kind: InspectionKind) {
  const client = useQueryClient();
  const options = draftsQuery(kind);
  const query = useQuery(options);
  const { data: drafts = [], isLoading, refetch } = query;

  useOnFocus(() => void refetch());

  /** The row goes at once, and comes back if the server has kept the draft. */
  const [remove] = useSend(deleteTemp, {
    prepare(checkId: InspectionId) {
      client.setQueryData(options.queryKey, (rows) => rows?.filter((row) => row.checkId !== checkId));
      return [checkId];
    },
    record: (checkId) => checkId,
    reread: async () => void (await refetch()),
    mark: HARMLESS_TWICE,
    tell: '',
    onFailed: (answer) => isAnswered(answer) && refetch(),
  });

  /** Until the list has been read again it lacks the draft just saved, or still holds those of the last batch. */
  const lookUp: Awaiting = { ...awaitingOf(query), ...(query.isFetching && { status: 'pending' }) };

  return { drafts, lookUp, isLoading, remove };
}

/** For a form that changes the drafts: has their list know of it. */
export function useRereadDrafts(kind: InspectionKind) {
  const client = useQueryClient();
  return async () => {
    const answer = await inspectionDrafts.selectPageTemp(kind);
    const drafts = dataOf(answer)?.rows;
    if (drafts) client.setQueryData(draftsQuery(kind).queryKey, drafts);
    return answer;
  };
}
