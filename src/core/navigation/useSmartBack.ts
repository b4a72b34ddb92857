import { smartGoBack } from './goBack';
import { closeTopDrawer } from './openDrawers';
import { useAppNavigation } from './useAppNavigation';
import { useBackKey } from './useBackKey';

/** What the phone's back key does: it closes the screen's topmost drawer, or else goes through `smartGoBack`. */
export function useBackStep() {
  const navigation = useAppNavigation();
  return () => {
    if (!closeTopDrawer()) smartGoBack(navigation);
  };
}

/** Takes the phone's back key while the screen has the focus. */
export const useSmartBack = () => useBackKey(useBackStep());
