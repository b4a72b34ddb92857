import { useCallback, useEffect, useRef, useState } from 'react';
import { useOnForeground } from '@/core/hooks/useOnForeground';
import { runHotUpdate, type UpdateStatus } from './runHotUpdate';

/** Checks for a hot update when asked, and when the user returns to the app. A photo must not restart it. */
export function useHotUpdate() {
  const [status, setStatus] = useState<UpdateStatus>('NONE');
  const shown = useRef(false);

  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const manualCheckUpdate = useCallback(() => runHotUpdate(setStatus, () => shown.current), []);
  useOnForeground((fromErrand) => fromErrand || manualCheckUpdate());

  return { status, manualCheckUpdate };
}
