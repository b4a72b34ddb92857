import { AppState, type AppStateStatus } from 'react-native';
import type { Subscription } from './emitter';

export const getAppState = (): AppStateStatus => AppState.currentState;

export const onAppStateChange = (listener: (state: AppStateStatus) => void): Subscription =>
  AppState.addEventListener('change', listener);
