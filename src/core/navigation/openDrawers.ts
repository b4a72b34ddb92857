interface OpenDrawer {
  /** Whether its screen is in view, and it in its screen. */
  takesKey(): boolean;
  close(): void;
}

/** Panels that lie open within their screens, the newest last. */
let drawers: readonly OpenDrawer[] = [];

/** Gives the function that takes the drawer away again. */
export function addOpenDrawer(drawer: OpenDrawer) {
  drawers = [...drawers, drawer];
  return () => {
    drawers = drawers.filter((other) => other !== drawer);
  };
}

/** What the back key does before it leaves a screen. False when the screen in view has no open drawer. */
export function closeTopDrawer(): boolean {
  const top = drawers.findLast((drawer) => drawer.takesKey());
  top?.close();
  return top !== undefined;
}
