import { type ComponentType, createElement, useEffect, useState } from 'react';

type Outcome<Props> = { Component: ComponentType<Props> } | { error: unknown };

/**
 * A component whose code is loaded when it is first drawn, and which is blank until then. React's `lazy` does the same,
 * but then holds the blank for 300 ms, however soon the code is there.
 */
export function loadOnUse<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let known: Outcome<Props> | undefined;
  let loading: Promise<Outcome<Props>> | undefined;

  async function fetchCode() {
    known = await load().then(
      (module) => ({ Component: module.default }),
      (error: unknown) => ({ error }),
    );
    return known;
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, at module level
  return function LoadedOnUse(props: Props) {
    const [outcome, setOutcome] = useState(known);
    loading ??= fetchCode();

    useEffect(() => {
      if (!outcome) void loading?.then(setOutcome);
    }, [outcome]);

    if (!outcome) return null;
    if ('error' in outcome) throw outcome.error;
    return createElement(outcome.Component, props);
  };
}
