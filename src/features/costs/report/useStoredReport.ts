import { useEffect } from 'react';
import { type Awaiting, lostWithout, useLookUp } from '@/core/hooks/useLookUp';
import type { Answer } from '@/core/http/envelope';
import { useModel } from '@/core/store/hooks';
import { costApply } from './model';
import type { ReportId } from './types';

type Load = (report: { id: ReportId }) => Promise<Answer>;

/** Holds the report with this id, if there is one, in `queryInfo`, and empties that when the screen closes. */
export function useStoredReport(id: ReportId | undefined, load: Load = costApply.selectId): Awaiting {
  const lookUp = useLookUp(load, id ? { id } : undefined, { fillsForm: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another id lets go of the former report too
  useEffect(() => () => void costApply.closeReport(), [id]);
  const isHeld = useModel(costApply, (state) => Boolean(state.queryInfo.id));
  // Without its report a form would go out as a new one.
  return id ? lostWithout(isHeld, lookUp) : lookUp;
}
