import { useState } from 'react';
import type { IsCurrent } from '@/core/async/latestOnly';
import type { Awaiting, LookUpStatus } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useMount } from './useMount';

/**
 * A first load of several steps, as one look-up: lost when `load` gives undefined. It should stop once it is no longer
 * wanted, since the store may serve another screen by then. A model's loading flags will not do in its place: a screen
 * opened on top raises them too, and a spinner would take the form away with its unsaved entries.
 */
export function useOpening(load: (isWanted: IsCurrent) => Promise<unknown>): Awaiting {
  const [status, setStatus] = useState<LookUpStatus>('pending');
  const mounted = useMounted();

  async function reload() {
    setStatus('pending');
    setStatus((await load(() => mounted.current)) === undefined ? 'lost' : 'answered');
  }
  useMount(reload);
  return { status, reload };
}
