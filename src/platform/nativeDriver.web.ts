/**
 * A browser has no native side to which an animation could be handed.
 */
export const hasNativeDriver = false;
