import { useEffect } from 'react';
import { costApply } from './model';
import type { ReportId } from './types';

interface Options {
  load?: (report: { id: ReportId }) => Promise<void>;
  /** Closing also empties the list's filter and the recognised violation. */
  withFilter?: boolean;
}

/** Holds the report with this id, if there is one, in `queryInfo`, and empties that when the screen closes. */
export function useStoredReport(id: ReportId | undefined, { load = costApply.selectId, withFilter }: Options = {}) {
  useEffect(() => {
    if (id) void load({ id });
    return () => void costApply.closeReport({ withFilter });
  }, [id, load, withFilter]);
}
