import { Dimensions } from 'react-native';

export const isAndroid = true;
export const isIOS = false;

// Read once: the app runs locked to portrait.
export const { width: screenWidth, height: screenHeight } = Dimensions.get('screen');
export const { width: windowWidth, height: windowHeight } = Dimensions.get('window');

/** Goes by the whole screen as it lies now, not by the app's window. */
export function isPortrait() {
  const { width, height } = Dimensions.get('screen');
  return height >= width;
}
