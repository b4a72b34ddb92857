/**
 * Shared by the clock-in button and the camera's right-hand button.
 */
export const CLOCK_BLUE = '#378af7';
