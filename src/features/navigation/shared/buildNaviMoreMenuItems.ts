/*
 * Builds the menu as plain data that tells where each entry leads. Three entries go through the
 * bridge screen, which reads the target route, its parameters and any store preparation from them;
 * the jam entry opens its own route and can be disabled with a reason. Ids are gathered step by
 * step, so an entry takes as much of the order, leg and stop as it needs. The caller's overrides
 * are applied last.
 */
import type { Id } from '@/core/id';
import type { NaviMoreMenuItem } from '@/platform/navi/types';
import { jamRefusal } from '../rules';

/**
 * A missing order or vehicle id does not fail the build; it disables the jam entry.
 */
export interface MoreMenuContext {
  orderId?: Id;
  carId?: string;
  orderSectionId?: Id;
  stopSeq?: number | null;
  obtainEvidenceEnable?: boolean;
  obtainEvidenceTime?: number;
  itemOverrides?: Partial<Record<NaviMoreMenuItem['id'], Partial<NaviMoreMenuItem>>>;
}

const overlaySource = 'native_navi_more';
const FROM_NAVIGATION = { from: 'naviPage', overlaySource };
/**
 * `as const` keeps the literal types that the menu item type may require of these fields.
 */
const THROUGH_BRIDGE = { actionType: 'overlay_bridge', routeName: 'NaviOverlayBridge', enabled: true } as const;

/** The entries of the navigation page's "more" menu, as they stand when the navigation starts. */
export function buildNaviMoreMenuItems(context: MoreMenuContext = {}, now = Date.now()): NaviMoreMenuItem[] {
  const { orderId, carId, orderSectionId, stopSeq, itemOverrides } = context;
  const order = orderId ? { orderId } : {};
  // Builds on `order`, so an empty leg id adds no key, while the order id is kept.
  const section = orderSectionId ? { ...order, orderSectionId } : order;
  // The loose comparison catches null and undefined but lets stop 0 through.
  const stop = stopSeq == null ? section : { ...section, stopSeq };
  // Missing ids are reported before the vehicle's ability or the lock is looked at. The result is
  // a snapshot for `now`: an entry built 30 seconds after a request stays disabled until the menu
  // is built again.
  const disabledReason = orderId && carId ? jamRefusal(context, now) : '缺少订单或车辆信息';

  const items: NaviMoreMenuItem[] = [
    {
      id: 'event_report',
      title: '事件上报',
      iconName: 'ic_event_reporting',
      ...THROUGH_BRIDGE,
      targetRoute: 'NewEventReport',
      targetParams: { sourceType: 1, ...FROM_NAVIGATION, ...order },
      bootstrapType: 'abnormalEvents',
      bootstrapPayload: order,
    },
    {
      id: 'expense_report',
      title: '费用上报',
      iconName: 'ic_expense_reporting',
      ...THROUGH_BRIDGE,
      targetRoute: 'IncidentReporting',
      targetParams: { ...FROM_NAVIGATION, ...stop },
    },
    {
      id: 'car_check',
      title: '在途检查',
      iconName: 'ic_check_ontheway',
      ...THROUGH_BRIDGE,
      targetRoute: 'CarCheck',
      targetParams: { checkType: 'IN_TRANSIT_CHECK', title: '在途检查', ...FROM_NAVIGATION, ...section },
    },
    {
      id: 'jam_evidence',
      title: '堵车取证',
      iconName: 'ic_jam_evidence',
      actionType: 'overlay_route',
      routeName: 'JamEvidenceOverlay',
      routeParams: { overlaySource, ...stop, ...(carId ? { carId } : {}) },
      enabled: !disabledReason,
      ...(disabledReason ? { disabledReason } : {}),
    },
  ];
  // A shallow merge: an override of `targetParams` replaces the whole object, and one that sets
  // `enabled` leaves an existing `disabledReason` in place.
  return items.map((item) => ({ ...item, ...itemOverrides?.[item.id] }));
}
