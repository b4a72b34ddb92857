import { BackHandler } from 'react-native';
import type { Subscription } from './emitter';

/** The newest handler is asked first; returning true ends the press. */
export function onBackKey(handler: () => boolean): Subscription {
  return BackHandler.addEventListener('hardwareBackPress', handler);
}
