import { useMemo, useState } from 'react';
import { anyCall, type KeyOf, singleFlight } from '../async/singleFlight';
import { useEvent } from './useEvent';

/**
 * `singleFlight` for a screen's action, with its busy flag: `const [submit, submitting] = useSingleFlight(…)`.
 * A form has one record and needs no key. Give one where the action serves rows, or a record that can change.
 */
export function useSingleFlight<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  keyOf: KeyOf<NoInfer<Args>> = anyCall,
) {
  const [runs, setRuns] = useState(0);
  const latest = useEvent(action);
  const latestKeyOf = useEvent(keyOf);
  const run = useMemo(
    () =>
      singleFlight((...args: Args) => {
        setRuns((count) => count + 1);
        return latest(...args).finally(() => setRuns((count) => count - 1));
      }, latestKeyOf),
    [latest, latestKeyOf],
  );
  return [run, runs > 0] as const;
}
