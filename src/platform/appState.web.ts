import type { AppStateStatus } from 'react-native';
import { createEmitter } from './emitter';
import { addPhoneControls } from './phone';

declare module './phone' {
  interface PhoneControls {
    background(): void;
    foreground(): void;
  }
}

const changes = createEmitter<AppStateStatus>();
const pageState = (): AppStateStatus => (document.hidden ? 'background' : 'active');
let current = pageState();

function moveTo(state: AppStateStatus) {
  if (state === current) return;
  current = state;
  changes.emit(state);
}

document.addEventListener('visibilitychange', () => moveTo(pageState()));
addPhoneControls({ background: () => moveTo('background'), foreground: () => moveTo('active') });

export const getAppState = (): AppStateStatus => current;

export const onAppStateChange = changes.listen;
