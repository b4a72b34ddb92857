/** Whether navigators may detach covered screens in a window over the app. Android would end the app. */
export const detachesScreensInWindows = false;
