import { useOnFocus } from '@/core/hooks/useOnFocus';
import { onBackKey } from '@/platform/backKey';

/**
 * Takes the back key while the screen has the focus. Called in a screen's own body, it registers after the screen's
 * `ScreenRoot` and so is asked first. It then answers for the screen's open drawers, too.
 */
export function useHardwareBackPress(_eventName?: 'hardwareBackPress', callback?: () => void) {
  useOnFocus(() => {
    const subscription = onBackKey(() => {
      callback?.();
      return true;
    });
    return () => subscription.remove();
  });
}
