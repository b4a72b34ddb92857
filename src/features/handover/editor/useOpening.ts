import { useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import type { IsCurrent } from '@/core/async/latestOnly';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import type { Awaiting, LookUpStatus } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { loadRecentVehicles } from '../model';
import { CONTENT_ENUM_CODE } from '../rules';

/** Loads the options that the editor offers, and gives the look-up of the contents, without which none can be chosen. */
export function useEditorOptions() {
  useMount(loadRecentVehicles);
  return useEnumLookUp(CONTENT_ENUM_CODE);
}

/**
 * A screen's first load, which gives its record, null for none, or undefined when a call was lost. The model's busy
 * flags will not do here: a screen opened on top raises them too, and a spinner would take the form away with its
 * unsaved entries. A load of several calls stops once its screen is gone, since the store may serve another by then.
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
