/*
 * Ties a role's open order in the shared store to the lifetime of a screen. Mounting waits for
 * earlier sends and then loads; leaving clears the order, its drawer flag and the lost mark. The
 * returned order is checked against the requested id, as the store field is shared by every screen
 * of that role.
 */
import { useEffect } from 'react';
import { lostIf } from '@/core/hooks/useLookUp';
import { useFormVisit } from '@/core/send/useFormVisit';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel } from '@/core/store/hooks';
import { DRAWER_OF, type OrderField, repairTask } from './model';

const LOADERS = {
  servicerRepairInfo: repairTask.servicerSelectId,
  driverCarInfo: repairTask.driverSelectId,
  fleetCarInfo: repairTask.fleetSelectId,
};

/** Loads the order of a role's screen and forgets it on leaving. It is null until that very order has arrived. */
export function useOpenOrder(field: OrderField, repairId: string | undefined) {
  const { formerSends } = useFormVisit();
  const load = useReadAgain(LOADERS[field]);
  useEffect(() => {
    // Leaving can come before formerSends settles. Without this flag the late load would put an
    // order back into the store after the cleanup had cleared it.
    let isOpen = true;
    if (repairId) void formerSends().then(() => (isOpen ? load({ repairId }) : undefined));
    return () => {
      isOpen = false;
      repairTask.resetState(field, DRAWER_OF[field], 'isOrderLost');
    };
  }, [field, repairId, load, formerSends]);

  const order = useModel(repairTask, (state) => state[field]);
  const isLost = useModel(repairTask, (state) => state.isOrderLost);
  return {
    order: repairId && order?.repairId === repairId ? order : null,
    orderLoad: lostIf(isLost && Boolean(repairId), () => repairId && load({ repairId })),
  };
}
