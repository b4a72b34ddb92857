import { useState } from 'react';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { driverAttendance } from '../model';
import { useRecords } from '../records/useRecords';
import type { Period } from '../types';
import { LEAVE_KINDS } from './kinds';
import { LeaveForm, type LeaveFormProps } from './LeaveForm';

/** One kind of leave: its records, and a form that starts afresh after each accepted application. */
export function LeaveTabView<Body extends Period>(props: Omit<LeaveFormProps<Body>, 'reload' | 'onAccepted'>) {
  const { count, message } = LEAVE_KINDS[props.applyType];
  const reloadRecords = useRecords(props.applyType);
  const [round, setRound] = useState(0);
  const [clearedRound, setClearedRound] = useState<number>();

  // A photo group writes what it first shows back into the model. So a form is drawn only after the one before it,
  // on this tab or another, has been cleared away.
  useBeforePaint(() => {
    const resetData = () => driverAttendance.resetState(count, message, 'uploadedIdx', 'reportUploadedIdx');
    setClearedRound(round);
    return resetData;
  }, [round, count, message]);

  /** A leave may also change what the clock-ins say. */
  function reload() {
    void driverAttendance.refreshAttendanceStatus();
    return reloadRecords();
  }
  if (clearedRound !== round) return null;
  return <LeaveForm {...props} reload={reload} onAccepted={() => setRound(round + 1)} />;
}
