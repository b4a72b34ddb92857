import { createContext, type PropsWithChildren, use, useEffect, useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/platform/observable';

const createCount = () => createObservable(0);

/** How many forms of the screen are being sent. Outside every screen there is one count for all. */
const RunningSends = createContext(createCount());

/** Every screen is one. While a form of it is being sent, all that it shows takes no entries. */
export function SendBoundary({ children }: PropsWithChildren) {
  const [count] = useState(createCount);
  return <RunningSends value={count}>{children}</RunningSends>;
}

/** Whether a form of this screen is being sent: what the user entered now would be lost under its success. */
export function useIsBeingSent() {
  const count = use(RunningSends);
  return useSyncExternalStore(count.subscribe, count.get) > 0;
}

/**
 * Gives the function that notes the start of a send, and returns the one that notes its end. A form that has gone has no
 * more entries to lose, so it lets go of the screen; so does that of a drawer that is no longer open.
 */
export function useSendMark(isOpen = true) {
  const count = use(RunningSends);
  const [ends] = useState(() => new Set<() => void>());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a closing ends them too
  useEffect(
    () => () => {
      for (const end of ends) end();
    },
    [ends, isOpen],
  );

  return () => {
    count.set(count.get() + 1);
    const end = () => {
      if (ends.delete(end)) count.set(count.get() - 1);
    };
    ends.add(end);
    return end;
  };
}
