/*
 * Wraps the native navigation module and its events in one object, and remembers which order and
 * mpid the latest navigation was started for. startNavi and selectRoute replace that context
 * before they call the native side; a later onSelectedMpid event changes only the mpid in it.
 */
import { listenToNavi, naviModule } from '@/platform/navi/naviModule';
import type {
  JamEvidenceRuntimeState,
  Mpid,
  NaviEventName,
  NaviEvents,
  NaviOverlayContext,
  NaviStartOptions,
  NaviToastType,
} from '@/platform/navi/types';

export interface NavigationContext {
  orderId?: NaviOverlayContext['orderId'];
  mpid?: Mpid;
}

// Never cleared: a failure reported after the navigation has ended must still find its order.
let currentNavigationContext: NavigationContext = {};

/**
 * Takes the event name first and the handler later, so that each listener below has the payload
 * type of its own event. The result of listenToNavi is passed on, and the caller needs it to
 * unsubscribe.
 */
const subscriber =
  <Name extends NaviEventName>(name: Name) =>
  (handler: (payload: NaviEvents[Name]) => void) =>
    listenToNavi(name, handler);

/** The app's only access to turn-by-turn navigation. */
export const QelAmapNavi = {
  // The context is replaced and not altered in place, so one obtained earlier keeps its values
  // when another navigation starts.
  getCurrentNavigationContext: (): NavigationContext => currentNavigationContext,

  startNavi(mpid: Mpid, options: NaviStartOptions = {}): void {
    // Set before the native call, so that an event raised during the start already finds this
    // order. Without an overlayContext the orderId becomes undefined; the former order is not
    // carried over.
    currentNavigationContext = { orderId: options.overlayContext?.orderId, mpid };
    naviModule.startNavi(mpid, options);
  },

  /** Offers the driver the standard route and the alternative one, in this order. */
  selectRoute(mpids: Mpid[], options: NaviStartOptions = {}): void {
    // The first route stands as the choice until the driver selects another; an empty list leaves
    // the mpid undefined.
    currentNavigationContext = { orderId: options.overlayContext?.orderId, mpid: mpids[0] };
    naviModule.selectRoute(mpids, options);
  },

  setApiKey: (key: string) => naviModule.setApiKey(key),
  getDeviceId: () => naviModule.getDeviceId(),
  // From here on `?.()` marks methods that the native module may lack: the call then does nothing
  // and gives undefined.
  closePopup: () => naviModule.closePopup?.(),
  notifyJSReady: () => naviModule.notifyJSReady?.(),
  openServiceAreaList: () => naviModule.openServiceAreaList?.(),
  startSpeak: () => naviModule.startSpeak?.(),
  stopSpeak: () => naviModule.stopSpeak?.(),
  setVoiceMuted: (muted: boolean) => naviModule.setVoiceMuted?.(muted),
  getVoiceMuted: async () => (await naviModule.getVoiceMuted?.()) ?? false,
  updateJamEvidenceRuntimeState: (state: JamEvidenceRuntimeState) => naviModule.updateJamEvidenceRuntimeState?.(state),
  showNativeNaviToast: (text: string, type: NaviToastType = 'info', durationMs = 4000) =>
    naviModule.showNativeNaviToast?.(text, type, durationMs),
  exitCurrentNavi: () => naviModule.exitCurrentNavi?.(),

  // The context follows the driver's choice only while a listener added here is subscribed. It is
  // updated before the handler runs, so a handler that reads the context sees the new mpid beside
  // the unchanged orderId.
  addListenerSelectedMpid: (handler: (mpid: Mpid) => void) =>
    listenToNavi('onSelectedMpid', (mpid) => {
      currentNavigationContext = { ...currentNavigationContext, mpid };
      handler(mpid);
    }),
  addListenerCalculateRouteSuccessType: subscriber('onCalculateRouteSuccessType'),
  addListenerCalculateRouteFailureType: subscriber('onCalculateRouteFailureType'),
  addListenerCalculateRouteSuccessWithData: subscriber('onCalculateRouteSuccessWithData'),
  addListenerLocationChange: subscriber('onLocationChange'),
  addListenerNaviInfoUpdate: subscriber('onNaviInfoUpdate'),
  addListenerNaviType: subscriber('onNaviType'),
  addListenerNaviRouteNotify: subscriber('onNaviRouteNotify'),
  addListenerGpsSignalWeak: subscriber('onGpsSignalWeak'),
  addListenerUpdatePathSituation: subscriber('onUpdatePathSituation'),
  addListenerMpidRestoreFail: subscriber('onMpidRestoreFail'),
  addShowPopupListener: subscriber('showPopup'),
  addHidePopupListener: subscriber('hidePopup'),
  addDestroyNaviListener: subscriber('onDestroyNavi'),
  addOpenNaviServiceAreaListListener: subscriber('onOpenNaviServiceAreaList'),
};

export const AmapNavi = QelAmapNavi;
