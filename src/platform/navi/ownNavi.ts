import { device } from '../device';
import { emitModuleEvent } from '../nativeModule';
import { createObservable } from '../observable';
import { addPhoneControls } from '../phone';
import { toast } from '../toast';
import type { JamEvidenceRuntimeState, Mpid, NaviEventName, NaviEvents, NaviModule, NaviStartOptions } from './types';

export interface OwnNaviState {
  /** The running navigation. Two routes mean that the driver is offered a choice. */
  session: { mpids: Mpid[]; options: NaviStartOptions } | null;
  /** The driver has muted the voice. */
  voiceMuted: boolean;
  /** The app has silenced the voice while it speaks itself. */
  voicePaused: boolean;
  jamEvidence: JamEvidenceRuntimeState;
}

declare module '../phone' {
  interface PhoneControls {
    naviEvent(name: NaviEventName, payload?: unknown): void;
    naviState(): OwnNaviState;
  }
}

/** What the app has asked of our own navigation layer. */
export const ownNaviState = createObservable<OwnNaviState>({
  session: null,
  voiceMuted: false,
  voicePaused: false,
  jamEvidence: {},
});

const update = (patch: Partial<OwnNaviState>) => ownNaviState.set({ ...ownNaviState.get(), ...patch });

export const emitNaviEvent: <Name extends NaviEventName>(name: Name, payload: NaviEvents[Name]) => void =
  emitModuleEvent;

function begin(mpids: Mpid[], options: NaviStartOptions) {
  const { obtainEvidenceEnable, obtainEvidenceTime } = options.overlayContext ?? {};
  update({
    session: { mpids, options },
    voicePaused: false,
    jamEvidence: { obtainEvidenceEnable, obtainEvidenceTime },
  });
}

/** Stands where the APK has no `QelAmapNavi`. It emits nothing by itself. */
export const ownNavi: NaviModule = {
  setApiKey: () => undefined,
  startNavi: (mpid, options) => begin([mpid], options),
  selectRoute: begin,
  getDeviceId: async () => device.uniqueId,
  startSpeak: () => update({ voicePaused: false }),
  stopSpeak: () => update({ voicePaused: true }),
  setVoiceMuted: (voiceMuted) => update({ voiceMuted }),
  getVoiceMuted: async () => ownNaviState.get().voiceMuted,
  updateJamEvidenceRuntimeState: (state) => update({ jamEvidence: { ...ownNaviState.get().jamEvidence, ...state } }),
  showNativeNaviToast: (text, type, durationMs) => toast[type](text, durationMs / 1000),
  exitCurrentNavi: () => update({ session: null }),
};

addPhoneControls({ naviEvent: emitModuleEvent, naviState: ownNaviState.get });
