import { useRef } from 'react';
import { useMounted } from '@/core/hooks/useMounted';

export type InTurn = <Result>(task: () => Promise<Result> | Result) => Promise<Result | undefined>;

/** Runs tasks one after another. Those that still wait when the screen closes are dropped. */
export function useTurns(): InTurn {
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const isOpen = useMounted();

  return (task) => {
    const turn = last.current.then(() => (isOpen.current ? task() : undefined));
    last.current = Promise.allSettled([turn]);
    return turn;
  };
}
