/*
 * Subscribes a set of optional handlers to the navigation events in one call and returns one
 * function that ends them all. A shared owner id decides which of several subscribers hears an
 * event, and shared counts show how many subscriptions are live per handler name. The test is made
 * on each event and not on subscribing, so ownership can change hands while subscriptions stay in
 * place.
 */
import type { Subscription } from '@/platform/emitter';
import type { NaviEvents } from '@/platform/navi/types';
import { QelAmapNavi } from './navi';

type Payloads = Pick<
  NaviEvents,
  | 'onNaviInfoUpdate'
  | 'onSelectedMpid'
  | 'onCalculateRouteSuccessType'
  | 'onCalculateRouteSuccessWithData'
  | 'onDestroyNavi'
  | 'onOpenNaviServiceAreaList'
  | 'onUpdatePathSituation'
  | 'onNaviRouteNotify'
  | 'onGpsSignalWeak'
> & { onShowPopup: NaviEvents['showPopup']; onHidePopup: NaviEvents['hidePopup'] };

type HandlerName = keyof Payloads;
export type NaviHandlers = { [Name in HandlerName]?: (payload: Payloads[Name]) => unknown };

/**
 * The mapped type demands an entry for every handler name, so a name added to Payloads without its
 * subscriber does not compile. handlerNames and the counts are derived from these keys.
 */
const subscribers: { [Name in HandlerName]: (handler: (payload: Payloads[Name]) => void) => Subscription } = {
  onNaviInfoUpdate: QelAmapNavi.addListenerNaviInfoUpdate,
  onSelectedMpid: QelAmapNavi.addListenerSelectedMpid,
  onCalculateRouteSuccessType: QelAmapNavi.addListenerCalculateRouteSuccessType,
  onCalculateRouteSuccessWithData: QelAmapNavi.addListenerCalculateRouteSuccessWithData,
  onShowPopup: QelAmapNavi.addShowPopupListener,
  onHidePopup: QelAmapNavi.addHidePopupListener,
  onDestroyNavi: QelAmapNavi.addDestroyNaviListener,
  onOpenNaviServiceAreaList: QelAmapNavi.addOpenNaviServiceAreaListListener,
  onUpdatePathSituation: QelAmapNavi.addListenerUpdatePathSituation,
  onNaviRouteNotify: QelAmapNavi.addListenerNaviRouteNotify,
  onGpsSignalWeak: QelAmapNavi.addListenerGpsSignalWeak,
};

const handlerNames = Object.keys(subscribers) as HandlerName[];

/** Shared by every screen of both roots. */
const shared = {
  __QEL_AMAP_NAVI_OWNER__: '',
  __QEL_AMAP_NAVI_LISTENERS_COUNT__: Object.fromEntries(handlerNames.map((name) => [name, 0])) as Record<
    HandlerName,
    number
  >,
};

/** The live subscriptions by handler name. */
export const getAmapNaviListenersCount = () => ({ ...shared.__QEL_AMAP_NAVI_LISTENERS_COUNT__ });

interface Terms {
  /** Among subscribers with an owner id only the newest hears the events, until it leaves. */
  ownerId?: string;
  /** Also hear events after the end, should a subscription fail to go away. */
  allowBackground: boolean;
  /** How the log names a subscription that fails to go away. */
  label: string;
}

/** Subscribes the given handlers and returns the function that ends them all. */
export function subscribeToNavi(handlers: NaviHandlers, { ownerId, allowBackground, label }: Terms): () => void {
  const counts = shared.__QEL_AMAP_NAVI_LISTENERS_COUNT__;
  let live = true;
  // The newest id takes over at once: when B subscribes after A, A stays subscribed but its
  // handlers are skipped.
  if (ownerId) shared.__QEL_AMAP_NAVI_OWNER__ = ownerId;

  const mayHear = () => {
    const owner = shared.__QEL_AMAP_NAVI_OWNER__;
    // A subscriber without an id passes the owner test whoever owns the events, and while there is
    // no owner everybody passes it.
    return (!ownerId || !owner || owner === ownerId) && (allowBackground || live);
  };

  function subscribe<Name extends HandlerName>(name: Name) {
    const handler: NaviHandlers[Name] = handlers[name];
    if (!handler) return [];
    // Awaiting inside the try catches a rejected async handler as well as one that throws, so
    // neither reaches the emitter.
    const subscription = subscribers[name](async (payload) => {
      try {
        if (mayHear()) await handler(payload);
      } catch (error) {
        console.warn(`[qel-amap-navi] ${name} failed:`, error);
      }
    });
    counts[name] += 1;
    return [{ name, subscription }];
  }
  const subscriptions = handlerNames.flatMap(subscribe);

  return () => {
    // Cleared before the removals, so that a subscription which fails to go away falls silent,
    // unless allowBackground is set.
    live = false;
    subscriptions.forEach(({ name, subscription }, index) => {
      // Each removal has its own try, so one failure does not keep the rest subscribed. The count
      // drops only after a successful removal, and a subscription that stays is still counted.
      try {
        subscription.remove();
        counts[name] -= 1;
      } catch (error) {
        console.warn(`Failed to remove ${label} at index ${index}:`, error);
      }
    });
    // Only the present owner gives up the place: if A ends while B owns the events, B keeps them.
    // Once B ends, the earlier subscribers with an id hear events again.
    if (shared.__QEL_AMAP_NAVI_OWNER__ === ownerId) shared.__QEL_AMAP_NAVI_OWNER__ = '';
  };
}
