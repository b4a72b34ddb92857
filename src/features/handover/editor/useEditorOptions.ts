import { useMount } from '@/components/hooks/useMount';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { loadRecentVehicles } from '../model';
import { CONTENT_ENUM_CODE } from '../rules';

/** Loads the options that the editor offers, and gives the look-up of the contents, without which none can be chosen. */
export function useEditorOptions() {
  useMount(loadRecentVehicles);
  return useEnumLookUp(CONTENT_ENUM_CODE);
}
