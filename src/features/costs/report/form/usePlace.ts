/*
 * Fills the place row with the phone's position, either when the returned action is called or,
 * with `autoFill`, a short while after a cost item is known. Both ways run through `locate`, which
 * starts a timeout and asks the map. Whichever callback answers stops that timeout before it fills
 * the row or shows the error.
 */
import { useEffect, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { formatUserErrorMessage, messageOf } from '@/core/errorMessage';
import { textOption } from '@/core/helpers/options';
import { useEvent } from '@/core/hooks/useEvent';
import { ifUntouched } from '@/core/ifUntouched';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { useMap } from '@/core/location/useMap';
import { toast } from '@/platform/toast';
import { isFineItem } from '../rules';
import type { ReportValues } from './types';

const LOCATION_TIMEOUT = 15_000;
const AUTO_FILL_DELAY = 700;

/** Gives the action that puts the phone's position into the place row. With `autoFill` an empty row gets it unasked. */
export function usePlace({ getValues, setValue }: UseFormReturn<ReportValues>, currenCost: string, autoFill: boolean) {
  const { getCurrentLocation } = useMap();
  const timeout = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopWaiting = useEvent(() => clearTimeout(timeout.current));
  useEffect(() => stopWaiting, [stopWaiting]);

  const read = () => getValues(['happenPlace', '_happenPlace']).flat().filter(Boolean);

  // A fine takes its place as a path of province and city, and without both the row stays as it
  // is. Other items take the address as text.
  const write = useEvent(({ province, city, address }: LocationFix) => {
    const validated = { shouldValidate: true };
    if (!isFineItem(currenCost)) setValue('happenPlace', address ?? '', validated);
    else if (province && city) setValue('_happenPlace', [province, city].map(textOption), validated);
  });

  // The item decides which field is written, so without one nothing starts. The timeout just shows
  // a message: a fix that comes later still goes to `fill`.
  function locate() {
    if (!currenCost) return;
    stopWaiting();
    timeout.current = setTimeout(() => toast.error('定位超时，请手动输入地址或稍后重试'), LOCATION_TIMEOUT);
    const fill = ifUntouched(read, write);
    getCurrentLocation(
      (fix) => {
        stopWaiting();
        fill(fix);
      },
      (error) => {
        stopWaiting();
        toast.error(`定位失败：${formatUserErrorMessage(messageOf(error), '未知错误')}`);
      },
    );
  }

  // Reads the row again after the delay, so a place entered in the meantime starts no look-up.
  const fillIfEmpty = useEvent(() => {
    if (read().length === 0) locate();
  });
  useEffect(() => {
    if (!autoFill || !currenCost) return;
    const timer = setTimeout(fillIfEmpty, AUTO_FILL_DELAY);
    return () => clearTimeout(timer);
  }, [autoFill, currenCost, fillIfEmpty]);

  return locate;
}
