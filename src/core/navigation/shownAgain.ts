import { NavigationContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import { useEvent } from '../hooks/useEvent';
import { onReturnToFront } from './root';
import { isInView } from './screenInView';
import { whileFocused } from './whileFocused';

/** False in a page of a tab view that is not the chosen one. */
export const PageShown = createContext(true);

/**
 * Runs each time the user comes back to the screen, or to the page of its tab view. Whatever else that sets going has
 * begun by then.
 */
export function useOnShownAgain(action: () => void) {
  const screen = use(NavigationContext);
  const isPageShown = use(PageShown);
  const hasLeft = useRef(false);
  const latest = useEvent(action);

  useEffect(() => {
    if (!isPageShown) return;
    return whileFocused(screen, () => {
      const runIfShown = () => isInView(screen) && latest();
      if (hasLeft.current) queueMicrotask(runIfShown);
      const stopListening = onReturnToFront(runIfShown);
      return () => {
        stopListening();
        hasLeft.current = true;
      };
    });
  }, [screen, isPageShown, latest]);
}
