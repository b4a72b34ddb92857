/** A navigator that detaches no screens loses their layout in a browser. */
export const detachesScreensInWindows = true;
