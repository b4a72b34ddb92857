import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { quietly } from '../async/quietly';
import { useOnForeground } from './useOnForeground';

/**
 * Reads again, without the user noticing, what others may have changed while he was away from the app. A camera or picker
 * that the app has opened itself is no absence.
 */
export function useReadOnReturnToApp(read: () => unknown) {
  const screen = use(NavigationContext);
  useOnForeground((fromErrand) => {
    if (!fromErrand && (screen?.isFocused() ?? true)) void quietly(read);
  });
}
