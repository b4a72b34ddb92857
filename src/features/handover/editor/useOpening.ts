import { useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { basicData } from '@/core/models/basicData';
import { loadRecentVehicles } from '../model';
import { CONTENT_ENUM_CODE } from '../rules';

/** Loads the options that the editor offers. */
export async function initServices() {
  await basicData.selectEnumsByCode({ codes: CONTENT_ENUM_CODE });
  loadRecentVehicles();
}

/**
 * True until the screen's first load has ended. The model's busy flags will not do here: a screen opened on top
 * raises them too, and a spinner would take the form away with its unsaved entries.
 */
export function useOpening(load: () => Promise<unknown>) {
  const [isOpening, setOpening] = useState(true);
  useMount(() => void load().finally(() => setOpening(false)));
  return isOpening;
}
