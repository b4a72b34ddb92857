import { useEffect, useEffectEvent, useState } from 'react';
import { selectByIdAndType } from '@/core/api/basicData';
import { selectUploadTrailerPhoto } from '@/core/api/orderModify';
import { useLookUp } from '@/core/hooks/useLookUp';
import { isTrailerNumber } from '@/features/tasks/rules';
import { RIGID_LENGTH } from './rules';
import type { ScannedVehicle } from './types';

/** The length of the tractor that was shown last; it stays while a trailer is shown. */
export function useTractorLength(shown: ScannedVehicle, onRigidTruck: () => void) {
  const [tractor, setTractor] = useState<ScannedVehicle>();
  if (tractor !== shown && !isTrailerNumber(shown.data)) setTractor(shown);
  const lookUp = useLookUp(selectByIdAndType, tractor && { id: tractor.data });
  const length = Number(lookUp.data?.[0]?.length) || undefined;

  const announce = useEffectEvent(onRigidTruck);
  useEffect(() => {
    if (tractor && length === RIGID_LENGTH) announce();
  }, [tractor, length]);
  return { length, lookUp };
}

/** Whether the order demands a photo of the shown trailer's plate. Undefined for a tractor, and until answered. */
export function usePlatePhotoRequired(number: string, orderId: string | undefined) {
  const lookUp = useLookUp(selectUploadTrailerPhoto, isTrailerNumber(number) && orderId ? { orderId } : undefined);
  return { isRequired: lookUp.answer && lookUp.data === true, lookUp };
}
