import { useState } from 'react';
import { lostIf } from '@/core/hooks/useLookUp';
import { useLoading, useModel } from '@/core/store/hooks';
import { mineTask } from '../model';

/** Which of the driver's ongoing orders the task tab shows: the first until he steps on, and again when his has gone. */
export function useTrips() {
  const trips = useModel(mineTask, (state) => state.onWayOrderData);
  const isLost = useModel(mineTask, (state) => state.isOnWayLost);
  const waiting = useLoading(mineTask, 'selectOnWayOrder');
  const [currentOrderId, setCurrentOrderId] = useState<string>();
  const index = trips.findIndex(({ id }) => id === currentOrderId);
  if (index < 0 && trips[0]) setCurrentOrderId(trips[0].id);

  const stepTo = (position: number) => {
    const trip = trips[position];
    return trip && (() => setCurrentOrderId(trip.id));
  };
  return {
    orderId: (trips[index] ?? trips[0])?.id,
    waiting,
    load: lostIf(isLost && !waiting, mineTask.selectOnWayOrder),
    onPrevious: stepTo(index - 1),
    onNext: stepTo(index + 1),
  };
}
