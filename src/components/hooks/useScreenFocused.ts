import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';
import { InFrontContext } from '@/core/navigation/InFrontContext';

/** Whether the surrounding screen has the focus, and no other page lies over it; always true outside a navigator. */
export function useScreenFocused(): boolean {
  const navigation = use(NavigationContext);
  const inFront = use(InFrontContext);
  const subscribe = useCallback(
    (notify: () => void) => {
      const removers = [navigation?.addListener('focus', notify), navigation?.addListener('blur', notify)];
      return () => {
        for (const remove of removers) remove?.();
      };
    },
    [navigation],
  );
  const focused = useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
  return focused && inFront;
}
