import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { PageControl } from '@/core/bridges/pageControl';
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

function leaveScreenOrPage(): boolean {
  if (!leaveScreen()) PageControl.goBack();
  return true;
}

/** Lets the navigation tree answer a back key that no screen takes, and show the pages of our own page control. */
export function useRootNavigation(handedIn: boolean) {
  useEffect(() => {
    // A page over the navigation page takes every press, or the screens beneath would get it.
    const backKey = onBackKey(handedIn ? leaveScreenOrPage : leaveScreen);
    return () => backKey.remove();
  }, [handedIn]);

  useEffect(() => {
    if (handedIn) return;
    setPageHost({ open: openScreen, close: leaveScreen });
    return () => setPageHost(undefined);
  }, [handedIn]);
}
