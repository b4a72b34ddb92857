/*
 * Starts the look-up of the nature options, and counts them as held once the `maintenanceDetails`
 * model has any.
 */
import { type Awaiting, unlessHeld, useLookUp } from '@/core/hooks/useLookUp';
import { useModel } from '@/core/store/hooks';
import { maintenanceDetails } from '../ledger/model';

/** Loads the business natures of a ledger's items. */
export function useNatures(): Awaiting {
  const lookUp = useLookUp(maintenanceDetails.getMaintainOptions, null);
  // An empty list counts as not loaded.
  const areHeld = useModel(maintenanceDetails, (state) => state.carCostApplyConfigNameOptions.length > 0);
  return unlessHeld(lookUp, areHeld);
}
