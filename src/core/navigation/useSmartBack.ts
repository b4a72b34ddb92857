import { smartGoBack } from './goBack';
import { closeTopDrawer } from './openDrawers';
import { useAppNavigation } from './useAppNavigation';
import { useBackKey } from './useBackKey';

/** While the screen has focus, the phone's back key closes its topmost drawer or else goes through `smartGoBack`. */
export function useSmartBack() {
  const navigation = useAppNavigation();
  useBackKey(() => {
    if (!closeTopDrawer()) smartGoBack(navigation);
  });
}
