import { onBackKey } from '@/platform/backKey';
import { useOnFocus } from '../hooks/useOnFocus';
import { smartGoBack } from './goBack';
import { useAppNavigation } from './useAppNavigation';

/** While the screen has focus, the phone's back key goes through `smartGoBack`. */
export function useSmartBack() {
  const navigation = useAppNavigation();
  useOnFocus(() => {
    const subscription = onBackKey(() => {
      smartGoBack(navigation);
      return true;
    });
    return () => subscription.remove();
  });
}
