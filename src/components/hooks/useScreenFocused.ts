import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';
import { InFrontContext } from '@/core/navigation/InFrontContext';

/**
 * Whether the surrounding screen has the focus; always true outside a navigator. It tells so only when all that begins with
 * the focus has begun, unlike the navigator's own hook.
 */
export function useFocus(): boolean {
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

/** Whether the surrounding screen has the focus, and no other page lies over it. */
export function useScreenFocused(): boolean {
  const inFront = use(InFrontContext);
  return useFocus() && inFront;
}
