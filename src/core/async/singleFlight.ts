/** A call made while the action still runs joins that run, so a double tap sends once. */
export function singleFlight<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  let flight: Promise<Result> | undefined;
  return (...args: Args): Promise<Result> => {
    flight ??= action(...args).finally(() => {
      flight = undefined;
    });
    return flight;
  };
}
