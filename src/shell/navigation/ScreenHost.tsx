import { useFocusEffect } from '@react-navigation/native';
import { type PropsWithChildren, use, useCallback } from 'react';
import { rereadQueries } from '@/core/http/queryClient';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { navigationHolder } from '@/core/navigation/root';
import { useOnShownAgain } from '@/core/navigation/shownAgain';
import type { ScreenProps } from '@/core/navigation/types';
import { SendBoundary } from '@/core/send/SendBoundary';
import { UploadBoundary } from '@/core/send/UploadBoundary';

/** Wraps every routed screen: gathers its uploads and sends, and names it in the holder whenever it is the one in view. */
export function ScreenHost({ navigation, route, children }: PropsWithChildren<ScreenProps>) {
  const inFront = use(InFrontContext);
  useFocusEffect(
    useCallback(() => {
      if (inFront) Object.assign(navigationHolder, { navigation, route });
    }, [inFront, navigation, route]),
  );
  useOnShownAgain(rereadQueries);
  return (
    <SendBoundary>
      <UploadBoundary>{children}</UploadBoundary>
    </SendBoundary>
  );
}
