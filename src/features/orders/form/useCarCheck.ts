import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { checkCarTrailerId } from '@/core/api/basicData';
import { isAnswered, isSuccess } from '@/core/http/envelope';

/** Warns of a car that the server objects to. The order may be sent all the same. */
export function useCarCheck(carId: string | undefined) {
  useEffect(() => {
    if (!carId) return;
    let isChosen = true;
    void checkCarTrailerId({ carTrailerId: carId }).then((answer) => {
      if (isChosen && isAnswered(answer) && !isSuccess(answer) && answer?.message) showAlert(answer.message);
    });
    return () => {
      isChosen = false;
    };
  }, [carId]);
}
