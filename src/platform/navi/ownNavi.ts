import { device } from '../device';
import { readPosition } from '../location/readPosition';
import { emitModuleEvent } from '../nativeModule';
import { createObservable } from '../observable';
import { addPhoneControls } from '../phone';
import { toast } from '../toast';
import type { JamEvidenceRuntimeState, Mpid, NaviEventName, NaviEvents, NaviModule, NaviStartOptions } from './types';

export interface NaviSession {
  mpids: Mpid[];
  options: NaviStartOptions;
  /** None while the driver has still to choose between two routes. */
  followed?: Mpid;
}

export interface OwnNaviState {
  session: NaviSession | null;
  /** The `initialRouteConfig` of each page that lies over the app and its navigation page, from the bottom up. */
  pages: string[];
  /** "AppLight" listens for `showPopup`. */
  popupReady: boolean;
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
  pages: [],
  popupReady: false,
  voiceMuted: false,
  voicePaused: false,
  jamEvidence: {},
});

const update = (patch: Partial<OwnNaviState>) => ownNaviState.set({ ...ownNaviState.get(), ...patch });

export const isOwnPageShown = () => ownNaviState.get().session !== null;

export const emitNaviEvent: <Name extends NaviEventName>(name: Name, payload: NaviEvents[Name]) => void =
  emitModuleEvent;

function begin(mpids: Mpid[], options: NaviStartOptions) {
  const { obtainEvidenceEnable, obtainEvidenceTime } = options.overlayContext ?? {};
  update({
    session: { mpids, options, followed: mpids.length === 1 ? mpids[0] : undefined },
    voicePaused: false,
    jamEvidence: { obtainEvidenceEnable, obtainEvidenceTime },
  });
}

export function chooseRoute(mpid: Mpid) {
  const { session } = ownNaviState.get();
  if (!session) return;
  update({ session: { ...session, followed: mpid } });
  emitNaviEvent('onSelectedMpid', mpid);
}

/** Takes the page away without a word to the app. */
export const dropNavigation = () => update({ session: null, pages: [], popupReady: false });

/** A page is `unasked` when no step of the user's opens it. */
export const openHostedPage = (routeName: string, params: object | undefined, { unasked = false } = {}) =>
  update({ pages: [...ownNaviState.get().pages, JSON.stringify({ routeName, params, unasked })] });

/** Closes the topmost page. False when there is none. */
export function closeHostedPage(): boolean {
  const { pages } = ownNaviState.get();
  if (pages.length > 0) update({ pages: pages.slice(0, -1) });
  return pages.length > 0;
}

export const closeHostedPages = () => update({ pages: [] });

/** Zeros, which the listeners take for no position, when there is no fix. */
async function currentPosition() {
  const reading = await readPosition('Hight_Accuracy');
  return 'latitude' in reading ? reading : { latitude: 0, longitude: 0 };
}

/** Stands where the APK has no `QelAmapNavi`; `shell/naviPage` draws it. It follows no route, so it has no estimates. */
export const ownNavi = {
  setApiKey: () => undefined,
  startNavi: (mpid, options) => begin([mpid], options),
  selectRoute: begin,
  getDeviceId: async () => device.uniqueId,
  notifyJSReady: () => update({ popupReady: true }),
  startSpeak: () => update({ voicePaused: false }),
  stopSpeak: () => update({ voicePaused: true }),
  setVoiceMuted: (voiceMuted) => update({ voiceMuted }),
  getVoiceMuted: async () => ownNaviState.get().voiceMuted,
  updateJamEvidenceRuntimeState: (state) => update({ jamEvidence: { ...ownNaviState.get().jamEvidence, ...state } }),
  showNativeNaviToast: (text, type, durationMs) => toast[type](text, durationMs / 1000),
  openServiceAreaList() {
    toast.info('本页暂无沿途服务区信息');
    emitNaviEvent('onOpenNaviServiceAreaList', currentPosition());
  },
  exitCurrentNavi() {
    if (!ownNaviState.get().session) return;
    dropNavigation();
    emitNaviEvent('onDestroyNavi', currentPosition());
  },
} satisfies NaviModule;

addPhoneControls({ naviEvent: emitModuleEvent, naviState: ownNaviState.get });
