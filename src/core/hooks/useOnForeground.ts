import { useEffect } from 'react';
import { onForeground } from '@/platform/errand';
import { useEvent } from './useEvent';

/**
 * Runs the latest `action` each time the app returns to the foreground. `fromErrand` is set after a camera, picker or
 * permission dialog that the app opened itself: the user is then in the middle of a form.
 */
export function useOnForeground(action: (fromErrand: boolean) => unknown) {
  const latest = useEvent(action);
  useEffect(() => {
    const subscription = onForeground(latest);
    return () => subscription.remove();
  }, [latest]);
}
