import type { Subscription } from '../emitter';

export interface LatLng {
  latitude: number;
  longitude: number;
}

/** A route id, as the navigation module and the server use it. */
export type Mpid = string;

/** An entry of the navigation page's more menu. */
export interface NaviMoreMenuItem {
  id: 'event_report' | 'expense_report' | 'car_check' | 'jam_evidence';
  title: string;
  iconName: string;
  /** `routeName` opens with the four target and bootstrap fields ("overlay_bridge"), or with `routeParams`. */
  actionType: 'overlay_bridge' | 'overlay_route';
  routeName: string;
  targetRoute?: string;
  targetParams?: object;
  bootstrapType?: string;
  bootstrapPayload?: object;
  routeParams?: object;
  enabled: boolean;
  disabledReason?: string;
}

/** What the navigation page keeps for the script views it hosts. */
export interface NaviOverlayContext {
  sourcePage?: 'TaskDetail' | 'DepartureConfirmation';
  orderId?: number | string;
  orderSectionId?: number | string;
  stopSeq?: number;
  carId?: number | string;
  standardMpid?: Mpid;
  expandMpid?: Mpid;
  roadConsume?: number | string;
  obtainEvidenceEnable?: boolean;
  obtainEvidenceTime?: number;
  moreMenuItems?: NaviMoreMenuItem[];
}

export interface NaviStartOptions {
  mapStyle?: number;
  naviType?: number;
  autoLockCar?: boolean;
  startPoint?: LatLng;
  endPoint?: LatLng;
  carType?: string;
  carNumber?: number | string;
  startLocationName?: string;
  endLocationName?: string;
  plannedArrivalTime?: string;
  expandDesc?: string;
  backColor?: string;
  textColor?: string;
  content?: string;
  overlayContext?: NaviOverlayContext;
}

export interface JamEvidenceRuntimeState {
  obtainEvidenceEnable?: boolean;
  obtainEvidenceTime?: number;
}

export type NaviToastType = 'info' | 'success' | 'error';

export interface NaviInfo {
  notAvoidInfo?: { coord2D?: LatLng };
  currentRoadName?: string;
  /** Seconds of driving left. */
  pathRetainTime?: number;
}

/** Our own page has still to look for the position when it emits an event, which belongs to the leg of that moment. */
export type EventPosition = LatLng | Promise<LatLng>;

/** The navigation module's events and their payloads. */
export interface NaviEvents {
  /** `calcRouteType` 1: calculated again after the vehicle left the planned route. */
  onCalculateRouteSuccessType: { calcRouteType: number };
  onCalculateRouteFailureType: unknown;
  onLocationChange: unknown;
  onNaviInfoUpdate: NaviInfo;
  onNaviType: unknown;
  onNaviRouteNotify: unknown;
  onGpsSignalWeak: unknown;
  onUpdatePathSituation: unknown[];
  onSelectedMpid: Mpid;
  onMpidRestoreFail: number | string;
  showPopup: unknown;
  hidePopup: unknown;
  onDestroyNavi: EventPosition;
  onOpenNaviServiceAreaList: EventPosition;
  onCalculateRouteSuccessWithData: unknown;
}

export type NaviEventName = keyof NaviEvents;

export type ListenToNavi = <Name extends NaviEventName>(
  name: Name,
  handler: (payload: NaviEvents[Name]) => void,
) => Subscription;

/** The contract of `QelAmapNavi`. A native module may lack the optional calls. */
export interface NaviModule {
  setApiKey(key: string): unknown;
  startNavi(mpid: Mpid, options: NaviStartOptions): void;
  selectRoute(mpids: Mpid[], options: NaviStartOptions): void;
  getDeviceId(): Promise<string>;
  closePopup?(): void;
  notifyJSReady?(): void;
  openServiceAreaList?(): void;
  startSpeak?(): void;
  stopSpeak?(): void;
  setVoiceMuted?(muted: boolean): void;
  getVoiceMuted?(): Promise<boolean>;
  updateJamEvidenceRuntimeState?(state: JamEvidenceRuntimeState): void;
  showNativeNaviToast?(text: string, type: NaviToastType, durationMs: number): void;
  exitCurrentNavi?(): void;
}

/** The contract of `PageControl`. */
export interface PageControlModule {
  navigateToMainWithRoute(routeName: string, paramsJson: string): void;
  goBack(): void;
  setTouchThrough?(enabled: boolean): void;
}
