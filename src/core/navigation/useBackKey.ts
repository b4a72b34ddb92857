import { onBackKey } from '@/platform/backKey';
import { useOnFocus } from '../hooks/useOnFocus';
import { isBehind } from './root';
import { useAppNavigation } from './useAppNavigation';

/** Takes the phone's back key while the screen has the focus, and no other page lies over it. */
export function useBackKey(handle: () => void) {
  const navigation = useAppNavigation();
  useOnFocus(() => {
    const subscription = onBackKey(() => {
      // A screen that gains the focus beneath a page is asked before that page.
      if (isBehind(navigation)) return false;
      handle();
      return true;
    });
    return () => subscription.remove();
  });
}
