import { Linking } from 'react-native';

export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Fails when no app takes the address. */
export const openUrl = (url: string): Promise<void> => Linking.openURL(url);

/** Opens the dialer with the number filled in. */
export const dial = (phoneNumber: string): Promise<void> => Linking.openURL(`tel:${phoneNumber}`);
