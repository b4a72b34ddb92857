import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { addOpenDrawer } from '@/core/navigation/openDrawers';
import { isInView } from '@/core/navigation/screenInView';
import { PageShown } from '@/core/navigation/shownAgain';

/**
 * While this is open, the back key closes it instead of leaving its `ScreenRoot`'s screen. It is for what is drawn in the
 * screen; a window of its own gets the key from the system. Without `close` the key does nothing.
 */
export function useClosedByBackKey(isOpen: boolean, close: (() => void) | undefined) {
  const screen = use(NavigationContext);
  const isPageShown = use(PageShown);
  // Outside every screen the key belongs to whoever has drawn it.
  const takesKey = useEvent(() => isPageShown && screen !== undefined && isInView(screen));
  const closeNow = useEvent(() => close?.());
  useEffect(() => (isOpen ? addOpenDrawer({ takesKey, close: closeNow }) : undefined), [isOpen, takesKey, closeNow]);
}
