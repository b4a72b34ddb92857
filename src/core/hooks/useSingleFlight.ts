import { useMemo, useState } from 'react';
import { singleFlight } from '../async/singleFlight';
import { useEvent } from './useEvent';

/** `singleFlight` for a screen's action, with its busy flag: `const [submit, submitting] = useSingleFlight(…)`. */
export function useSingleFlight<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  const [busy, setBusy] = useState(false);
  const latest = useEvent(action);
  const run = useMemo(
    () =>
      singleFlight((...args: Args) => {
        setBusy(true);
        return latest(...args).finally(() => setBusy(false));
      }),
    [latest],
  );
  return [run, busy] as const;
}
