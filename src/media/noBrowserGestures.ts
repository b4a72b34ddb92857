/** The style of a surface that reads touches itself: a browser must not scroll, zoom or select with them. */
export const NO_BROWSER_GESTURES: object = { touchAction: 'none', userSelect: 'none' };
