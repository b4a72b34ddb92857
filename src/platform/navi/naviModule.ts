/*
 * Chooses the APK's navigation module or our own layer once, at load; `listenToNavi` hears the
 * events of either.
 */
import { findNativeModule, listenToModule } from '../nativeModule';
import { ownNavi } from './ownNavi';
import type { ListenToNavi, NaviModule } from './types';

export const naviModule: NaviModule = findNativeModule<NaviModule>('QelAmapNavi') ?? ownNavi;

export const listenToNavi: ListenToNavi = (name, handler) => listenToModule('QelAmapNavi', name, handler);
