import { createEmitter } from '@/platform/emitter';

interface OpenDrawer {
  /** Whether its screen is in view, and it in its screen. */
  takesKey(): boolean;
  close(): void;
}

/** Panels that lie open within their screens, the newest last. */
let drawers: readonly OpenDrawer[] = [];
const closed = createEmitter<void>();

export const onDrawerClosed = (listener: () => void) => closed.listen(listener).remove;

/** Gives the function that takes the drawer away again. */
export function addOpenDrawer(drawer: OpenDrawer) {
  drawers = [...drawers, drawer];
  return () => {
    drawers = drawers.filter((other) => other !== drawer);
    closed.emit();
  };
}

/** Whether the user is busy in a drawer of the screen in view. */
export const isDrawerOpen = () => drawers.some((drawer) => drawer.takesKey());

/** What the back key does before it leaves a screen. False when the screen in view has no open drawer. */
export function closeTopDrawer(): boolean {
  const top = drawers.findLast((drawer) => drawer.takesKey());
  top?.close();
  return top !== undefined;
}
