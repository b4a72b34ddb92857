import type { Focusable } from './screenInView';

/**
 * An effect's body that runs `begin` each time the screen gains focus, and what `begin` returned when it loses it.
 * Without a screen (outside every navigator) it runs once.
 */
export function whileFocused(screen: Focusable | undefined, begin: () => (() => void) | undefined): () => void {
  let running = false;
  let end: (() => void) | undefined;
  const start = () => {
    if (running) return;
    running = true;
    end = begin();
  };
  const stop = () => {
    if (running) end?.();
    running = false;
  };

  if (screen?.isFocused() ?? true) start();
  const unsubscribers = [screen?.addListener('focus', start), screen?.addListener('blur', stop)];
  return () => {
    for (const unsubscribe of unsubscribers) unsubscribe?.();
    stop();
  };
}
