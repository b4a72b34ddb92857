import { useEffect } from 'react';
import { useModel } from '@/core/store/hooks';
import { DRAWER_OF, ignoreRefusal, type OrderField, repairTask } from './model';

const LOADERS = {
  servicerRepairInfo: repairTask.servicerSelectId,
  driverCarInfo: repairTask.driverSelectId,
  fleetCarInfo: repairTask.fleetSelectId,
};

/** Loads the order of a role's screen and forgets it on leaving. Null until that very order has arrived. */
export function useOpenOrder(field: OrderField, repairId: string | undefined) {
  useEffect(() => {
    if (repairId) LOADERS[field]({ repairId }).catch(ignoreRefusal);
    return () => repairTask.resetState(field, DRAWER_OF[field]);
  }, [field, repairId]);

  const order = useModel(repairTask, (state) => state[field]);
  return repairId && order?.repairId === repairId ? order : null;
}
