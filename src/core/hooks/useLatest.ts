import { useInsertionEffect, useRef } from 'react';

/** The value of the latest render, for work that outlives the render which started it. */
export function useLatest<Value>(value: Value): { readonly current: Value } {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
