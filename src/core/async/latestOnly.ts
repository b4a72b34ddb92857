/** False once a later run has started. */
export type IsCurrent = () => boolean;

/** Hands out one ticket per run; each new ticket outdates the earlier ones. */
export function createLatest(): () => IsCurrent {
  let latest = 0;
  return () => {
    const ticket = ++latest;
    return () => ticket === latest;
  };
}

/**
 * For loads that may overlap: the run asks `isCurrent()` after each wait, so that a late answer never stands in
 * for a newer one. A load without a payload declares it as `_: void`.
 */
export function latestOnly<Payload, Result>(run: (payload: Payload, isCurrent: IsCurrent) => Promise<Result>) {
  const begin = createLatest();
  return (payload: Payload) => run(payload, begin());
}
