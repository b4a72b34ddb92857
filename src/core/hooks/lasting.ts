import {
  type DependencyList,
  type EffectCallback,
  type Ref,
  useEffect,
  useInsertionEffect,
  useLayoutEffect,
  useRef,
} from 'react';

// Android freezes a covered screen. React then ends its layout effects and empties its refs, as if it were gone, and
// runs the effects again on thawing. These two last through that.

/** A layout effect that runs only when its dependencies change, and ends only then or when the component is gone. */
export function useLastingLayoutEffect(effect: EffectCallback, dependencies: DependencyList) {
  const last = useRef<{ dependencies: DependencyList; end: ReturnType<EffectCallback> }>(undefined);

  useLayoutEffect(() => {
    if (last.current?.dependencies.every((value, index) => Object.is(value, dependencies[index]))) return;
    last.current?.end?.();
    last.current = { dependencies, end: effect() };
  });

  useEffect(
    () => () => {
      last.current?.end?.();
      last.current = undefined;
    },
    [],
  );
}

/** An imperative handle that a late answer still reaches while the screen is frozen. A callback ref must set no state. */
export function useLastingHandle<Handle>(
  ref: Ref<Handle> | undefined,
  create: () => Handle,
  dependencies: DependencyList,
) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  useInsertionEffect(() => {
    if (!ref) return;
    const handle = create();
    if (typeof ref === 'function') return ref(handle) ?? (() => void ref(null));
    ref.current = handle;
    return () => {
      // The component that takes this one's place may already have filled the ref.
      if (ref.current === handle) ref.current = null;
    };
  }, [ref, ...dependencies]);
}
