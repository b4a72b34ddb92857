import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';
import type { Subscription } from './emitter';

/** The APK's module of this name. A browser, and an APK built without the vendor's SDK, have none. */
export const findNativeModule = <Module>(name: string): Module | undefined => NativeModules[name] ?? undefined;

/** Listens to a module's event. Our own layers emit on the same channel, with `emitModuleEvent`. */
export function listenToModule<Payload>(
  moduleName: string,
  event: string,
  listener: (payload: Payload) => void,
): Subscription {
  const native = NativeModules[moduleName];
  // A module that counts its listeners has to be told of each one.
  const channel = native?.addListener ? new NativeEventEmitter(native) : DeviceEventEmitter;
  return channel.addListener(event, listener);
}

export const emitModuleEvent = (event: string, payload?: unknown): void => DeviceEventEmitter.emit(event, payload);
