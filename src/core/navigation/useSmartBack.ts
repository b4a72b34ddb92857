import { onBackKey } from '@/platform/backKey';
import { useOnFocus } from '../hooks/useOnFocus';
import { smartGoBack } from './goBack';
import { closeTopDrawer } from './openDrawers';
import { useAppNavigation } from './useAppNavigation';

/** While the screen has focus, the phone's back key closes its topmost drawer or else goes through `smartGoBack`. */
export function useSmartBack() {
  const navigation = useAppNavigation();
  useOnFocus(() => {
    const subscription = onBackKey(() => {
      if (!closeTopDrawer()) smartGoBack(navigation);
      return true;
    });
    return () => subscription.remove();
  });
}
