import { useEffect } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { useEvent } from './useEvent';

/** Runs the latest `action` each time the app returns to the foreground. */
export function useOnForeground(action: () => unknown) {
  const latest = useEvent(action);
  useEffect(() => {
    const subscription = onAppStateChange((state) => {
      if (state === 'active') latest();
    });
    return () => subscription.remove();
  }, [latest]);
}
