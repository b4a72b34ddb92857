/** For `useNativeDriver`. Where there is none, a loop that asks for it runs only once. */
export const hasNativeDriver: boolean = true;
