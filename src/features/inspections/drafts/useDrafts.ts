import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import { deleteTemp, selectPageTemp } from '../api';
import type { DataType, DraftRow, InspectionId } from '../types';

/** The user's drafts of one kind, fetched whenever the screen gains focus. */
export function useDrafts(dataType: DataType) {
  const client = useQueryClient();
  const body = { page: 1, pageSize: 100, queryData: { dataType } };
  const queryKey = ['selectPageTemp', body];
  const query = useQuery({
    queryKey,
    queryFn: async () => answeredData(await selectPageTemp(body))?.rows ?? [],
    enabled: false,
    retry: false,
  });
  const { data: drafts = [], isLoading, refetch } = query;

  useOnFocus(() => void refetch());

  /** The row goes at once, and comes back if the server has kept the draft. */
  async function remove(checkId: InspectionId) {
    client.setQueryData<DraftRow[]>(queryKey, (rows) => rows?.filter((row) => row.checkId !== checkId));
    await deleteTemp([checkId]);
    await refetch();
  }

  return { drafts, lookUp: awaitingOf(query), isLoading, remove };
}
