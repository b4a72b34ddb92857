import { useBackKey } from '@/core/navigation/useBackKey';

/**
 * Takes the back key while the screen has the focus. Called in a screen's own body, it registers after the screen's
 * `ScreenRoot` and so is asked first. It then answers for the screen's open drawers, too.
 */
export function useHardwareBackPress(_eventName?: 'hardwareBackPress', callback?: () => void) {
  useBackKey(() => callback?.());
}
