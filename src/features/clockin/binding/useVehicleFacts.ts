import { useEffect, useEffectEvent, useState } from 'react';
import { selectUploadTrailerPhoto } from '@/core/api/orderModify';
import { messageOf } from '@/core/errorMessage';
import { dataOf } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import { isTrailerNumber } from '@/features/tasks/rules';
import { toast } from '@/platform/toast';
import { RIGID_LENGTH } from './rules';
import type { ScannedVehicle } from './types';

/** The length of the tractor that was shown last; it stays while a trailer is shown. */
export function useTractorLength(shown: ScannedVehicle, onRigidTruck: () => void) {
  const [length, setLength] = useState<number>();
  const receive = useEffectEvent((metres: number | undefined) => {
    setLength(metres);
    if (metres === RIGID_LENGTH) onRigidTruck();
  });

  useEffect(() => {
    if (isTrailerNumber(shown.data)) return;
    let isShown = true;
    basicData.selectByIdAndType({ id: shown.data }).then(
      ({ data }) => isShown && receive(Number(data?.[0]?.length) || undefined),
      (error) => isShown && toast.error(messageOf(error)),
    );
    return () => {
      isShown = false;
    };
  }, [shown]);
  return length;
}

/** Whether the order demands a photo of the shown trailer's plate. Undefined for a tractor, and until answered. */
export function usePlatePhotoRequired(number: string, orderId: string | undefined) {
  const [required, setRequired] = useState<boolean>();
  useEffect(() => {
    if (!isTrailerNumber(number) || !orderId) return;
    let isShown = true;
    void selectUploadTrailerPhoto({ orderId }).then((answer) => isShown && setRequired(dataOf(answer) === true));
    return () => {
      isShown = false;
      setRequired(undefined);
    };
  }, [number, orderId]);
  return required;
}
