import { useFocusEffect } from '@react-navigation/native';
import { type PropsWithChildren, Suspense, useCallback } from 'react';
import { navigationHolder } from '@/core/navigation/root';
import type { ScreenProps } from '@/core/navigation/types';

/** Wraps every routed screen: waits for its code, and names it in the holder whenever it is the one in view. */
export function ScreenHost({ navigation, route, children }: PropsWithChildren<ScreenProps>) {
  useFocusEffect(
    useCallback(() => {
      Object.assign(navigationHolder, { navigation, route });
    }, [navigation, route]),
  );
  return <Suspense>{children}</Suspense>;
}
