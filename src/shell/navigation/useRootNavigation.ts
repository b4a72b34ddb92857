import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigationRef } from '@/core/navigation/root';
import { onBackKey } from '@/platform/backKey';
import { setPageHost } from '@/platform/navi/pageControlModule';

function leaveScreen(): boolean {
  const canLeave = navigationRef.isReady() && navigationRef.canGoBack();
  if (canLeave) navigationRef.goBack();
  return canLeave;
}

function openScreen(routeName: string, params: object | undefined) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(routeName, params));
}

/** Lets the navigation tree answer a back key that no screen takes, and show the pages of our own page control. */
export function useRootNavigation() {
  useEffect(() => {
    const backKey = onBackKey(leaveScreen);
    setPageHost({ open: openScreen, close: leaveScreen });
    return () => {
      backKey.remove();
      setPageHost(undefined);
    };
  }, []);
}
