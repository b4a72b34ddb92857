/*
 * Maps each kind of application to its list title and to the model effect that reads its records,
 * for the first load on mount as well as later reloads.
 */
import { useMount } from '@/components/hooks/useMount';
import type { CallOptions } from '@/core/http/endpoints';
import { useReadAgain } from '@/core/send/useReadAgain';
import { AFTER_SEND, driverAttendance } from '../model';
import type { ApplyType } from '../types';

const TITLES: Record<ApplyType, string> = {
  ATTENDANCE: '打卡记录',
  MOVE_TRAILER: '挪挂记录',
  ADD_ATTENDANCE: '补打卡记录',
  ADD_MOVE_TRAILER: '补挪挂记录',
  SICK_LEAVE: '病假记录',
  BUSINESS_TRIP: '出差记录',
  INJURY: '工伤记录',
};

export function loadRecords(applyType: ApplyType, options?: CallOptions) {
  // Only sick leave has an effect of its own; the other kinds share one and are told apart by
  // `applyType`.
  const effect = applyType === 'SICK_LEAVE' ? 'getAttendanceApplySickList' : 'getAttendanceApplyList';
  return driverAttendance[effect]({ applyType }, options);
}

/** Makes the list under the card show this kind's records, and gives the function that reloads them after a send. */
export function useRecords(applyType: ApplyType) {
  const load = useReadAgain((options?: CallOptions) => loadRecords(applyType, options));
  useMount(() => {
    // Called before the load starts, so the title and kind are handed over ahead of the records.
    driverAttendance.showRecords({ applyType, recordTitle: TITLES[applyType] });
    void load();
  });
  return () => load(AFTER_SEND);
}
