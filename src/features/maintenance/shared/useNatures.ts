import { type Awaiting, useLookUp } from '@/core/hooks/useLookUp';
import { useModel } from '@/core/store/hooks';
import { maintenanceDetails } from '../ledger/model';

/** Loads the business natures of a ledger's items. Those that an earlier screen has loaded serve meanwhile. */
export function useNatures(): Awaiting {
  const lookUp = useLookUp(maintenanceDetails.getMaintainOptions, null);
  const areHeld = useModel(maintenanceDetails, (state) => state.carCostApplyConfigNameOptions.length > 0);
  return areHeld ? { ...lookUp, status: 'answered' } : lookUp;
}
