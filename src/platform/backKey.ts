import { BackHandler } from 'react-native';
import type { Subscription } from './emitter';
import { emitModuleEvent } from './nativeModule';

/** The newest handler is asked first; returning true ends the press. */
export function onBackKey(handler: () => boolean): Subscription {
  return BackHandler.addEventListener('hardwareBackPress', handler);
}

/** Asks the handlers for a window that holds screens: Android gives the key to the window alone. */
export const passBackKey = () => emitModuleEvent('hardwareBackPress');
