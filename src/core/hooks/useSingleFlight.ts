import { useMemo, useState } from 'react';
import { anyCall, type KeyOf, singleFlight } from '../async/singleFlight';
import { isSameData } from '../isSameData';
import { useEvent } from './useEvent';

/**
 * `singleFlight` for a screen's action, with its busy flag: `const [submit, submitting] = useSingleFlight(…)`.
 * A form has one record and needs no key. Give one where the action serves rows, or a record that can change;
 * the third result then tells whether the call with these arguments runs, so that no other record looks busy.
 */
export function useSingleFlight<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  keyOf: KeyOf<NoInfer<Args>> = anyCall,
) {
  const [runs, setRuns] = useState<{ key: unknown }[]>([]);
  const latest = useEvent(action);
  const latestKeyOf = useEvent(keyOf);
  const run = useMemo(
    () =>
      singleFlight((...args: Args) => {
        const begun = { key: latestKeyOf(...args) };
        setRuns((all) => [...all, begun]);
        return latest(...args).finally(() => setRuns((all) => all.filter((other) => other !== begun)));
      }, latestKeyOf),
    [latest, latestKeyOf],
  );
  const isRunning = (...args: Args) => runs.some(({ key }) => isSameData(key, keyOf(...args)));
  return [run, runs.length > 0, isRunning] as const;
}
