import { type InTree, isBehind, onReturnToFront } from './root';

export interface Focusable {
  isFocused(): boolean;
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

export type Screen = InTree & Focusable;

/** Whether the user sees the screen. Outside every navigator he does. */
export const isInView = (screen: Screen | undefined) => !screen || (screen.isFocused() && !isBehind(screen));

/**
 * Runs `action` with the screen in view: at once, or when what lies over it has gone. It never runs for a screen that
 * the user has left, since that gains no focus any more.
 */
export function whenInView(screen: Screen | undefined, action: () => unknown) {
  if (!screen || isInView(screen)) return void action();
  const look = () => {
    if (!isInView(screen)) return;
    for (const stop of stops) stop();
    action();
  };
  const stops = [screen.addListener('focus', look), onReturnToFront(look)];
}
