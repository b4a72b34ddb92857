import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the surrounding screen has the focus; always true outside a navigator. */
export function useScreenFocused(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (notify: () => void) => {
      const removers = [navigation?.addListener('focus', notify), navigation?.addListener('blur', notify)];
      return () => {
        for (const remove of removers) remove?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
