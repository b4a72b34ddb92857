import { useEffect } from 'react';
import { costApply } from './model';
import type { ReportId } from './types';

interface Options {
  load?: (report: { id: ReportId }) => Promise<void>;
  /** Closing also empties the recognised violation. */
  withViolation?: boolean;
}

/** Holds the report with this id, if there is one, in `queryInfo`, and empties that when the screen closes. */
export function useStoredReport(id: ReportId | undefined, { load = costApply.selectId, withViolation }: Options = {}) {
  useEffect(() => {
    if (id) void load({ id });
    return () => void costApply.closeReport({ withViolation });
  }, [id, load, withViolation]);
}
