import { isSameData } from '../isSameData';

/** Tells an action's calls apart: two that give the same data are the same action on the same record. */
export type KeyOf<Args extends unknown[]> = (...args: Args) => unknown;

/** For a change of a stored record: the body names the record, and another body is another action. */
export const byBody = (body: unknown) => body;

/** For an action that has no record to tell its calls apart, such as the log-in. */
export const anyCall = () => undefined;

/** A repeat of a call that still runs joins that run, so a double tap sends once. Any other call goes its own way. */
export function singleFlight<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
  keyOf: KeyOf<NoInfer<Args>>,
) {
  const flights = new Map<Promise<Result>, unknown>();
  return (...args: Args): Promise<Result> => {
    const key = keyOf(...args);
    for (const [flight, flightKey] of flights) if (isSameData(flightKey, key)) return flight;
    const flight: Promise<Result> = action(...args).finally(() => flights.delete(flight));
    flights.set(flight, key);
    return flight;
  };
}
