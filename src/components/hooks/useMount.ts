import { useEffect, useRef } from 'react';

/** Calls back once after the first display. A function that the callback returns runs on removal. */
export function useMount(callback: () => unknown) {
  const first = useRef(callback);
  useEffect(() => {
    const cleanUp = first.current();
    return () => {
      if (typeof cleanUp === 'function') cleanUp();
    };
  }, []);
}
