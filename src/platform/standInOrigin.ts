/** Where `npm start` listens, as the Android emulator sees it. */
export const standInOrigin = 'http://10.0.2.2:8080';
