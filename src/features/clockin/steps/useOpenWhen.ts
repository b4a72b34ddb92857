import { useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';

/** Runs `open` each time `due` becomes true. */
export function useOpenWhen(due: boolean, open: () => void) {
  const latest = useEvent(open);
  useEffect(() => {
    if (due) latest();
  }, [due, latest]);
}
