import { NavigationContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import { createEmitter } from '@/platform/emitter';
import { useEvent } from '../hooks/useEvent';
import { isDrawerOpen, onDrawerClosed } from './openDrawers';
import { onReturnToFront } from './root';
import { isInView } from './screenInView';
import { whileFocused } from './whileFocused';

/** False in a page of a tab view that is not the chosen one. */
export const PageShown = createContext(true);

const overlayLeft = createEmitter<void>();

/** For a form in a drawer or dialog: when it has gone, the user comes back to a screen that was in focus all along. */
export const useOverlay = () => useEffect(() => () => overlayLeft.emit(), []);

/**
 * For a change that the user no longer awaits: what he sees by now reads again as if he had just come back to it. What he
 * enters in a drawer may stand on what the screen holds, so that waits until the drawer has closed.
 */
export function refreshShown() {
  if (!isDrawerOpen()) return overlayLeft.emit();
  const stop = onDrawerClosed(() => {
    stop();
    refreshShown();
  });
}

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
      const overlays = overlayLeft.listen(runIfShown);
      return () => {
        stopListening();
        overlays.remove();
        hasLeft.current = true;
      };
    });
  }, [screen, isPageShown, latest]);
}
