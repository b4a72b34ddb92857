import { createContext, type PropsWithChildren, use, useState, useSyncExternalStore } from 'react';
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

/** Gives the function that notes the start of a send, and returns the one that notes its end. */
export function useSendMark() {
  const count = use(RunningSends);
  return () => {
    count.set(count.get() + 1);
    return () => count.set(count.get() - 1);
  };
}
