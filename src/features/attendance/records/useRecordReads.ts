import { lostIf } from '@/core/hooks/useLookUp';
import { useModel } from '@/core/store/hooks';
import { driverAttendance } from '../model';
import { clockStateOf } from '../state';
import { loadRecords } from './useRecords';

/** What the page reads anew for each tab: the records of the shown kind and, where it has one, its clock-in. */
export function useRecordReads() {
  const { listedType, isListLost, isClockLost } = useModel(driverAttendance, (state) => {
    const { listedType, isListLost } = state;
    const isClock = listedType === 'ATTENDANCE' || listedType === 'MOVE_TRAILER';
    return { listedType, isListLost, isClockLost: isClock && clockStateOf(state, listedType).isLost };
  });
  return [
    lostIf(isListLost, () => listedType && loadRecords(listedType)),
    lostIf(isClockLost, driverAttendance.askForCheck),
  ];
}
