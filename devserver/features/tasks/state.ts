/*
 * Builds the set of orders that the task endpoints work on and offers the lookups by order id,
 * section id and user. Plans are small variations of one usual plan, turned into orders by
 * buildOrder; the past ones are then run through all their steps. The orders are shared and
 * changed in place, so the lookups hand out the stored objects, not copies.
 */
import { driverOf, drivers } from '../../fleet/people';
import { branches, centres, serviceStation } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import type { User } from '../../framework/User';
import { buildOrder, type FleetOrder, type OrderPlan } from './buildOrder';
import { mileageAudit, orderTypes } from './enums';
import { advanceTo } from './progress';

/** The orders that journeys open by name. All start in Shanghai and belong to the demo's driver, unless said. */
export const ORDER = {
  /** Three legs on one trailer, due now. */
  internal: 'YS26061001',
  singleLeg: 'YS26061002',
  /** Two legs with a trailer each. */
  dropTrailer: 'YS26061003',
  emptyRun: 'YS26061004',
  branch: 'YS26061005',
  /** A 9.6 m truck, for which the order names a trailer all the same. */
  rigid: 'YS26061006',
  /** The external driver's: an outside order, an internal one and a trailer move. */
  external: 'YS26062001',
  externalInternal: 'YS26062002',
  trailerMove: 'YS26062003',
  externalFinished: 'YS26052001',
  /** Another crew's. */
  foreign: 'YS26063001',
  /** Internal, ended yesterday. */
  finished: 'YS26051001',
  finishedBranch: 'YS26051002',
  /** Internal, ended some ten days ago, with a refused mileage correction. */
  finishedEarlier: 'YS26051010',
} as const;

const { shanghai, suzhou, nanjing, hangzhou, hefei, wuhan } = centres;
/**
 * Stops for the generated orders, taken in turn by index. Each route begins where the one before
 * it ends, so the generated journeys follow on from each other.
 */
const ROUTES: [OrderPlan['stops'], ...OrderPlan['stops'][]] = [
  [shanghai, nanjing],
  [nanjing, wuhan],
  [wuhan, hefei, shanghai],
  [shanghai, hangzhou],
  [hangzhou, suzhou, shanghai],
];

export const taskState = defineState(({ clock, files }) => {
  // The plan that an order gets where nothing else is said: internal, one leg, two drivers, one
  // trailer.
  const usual: Omit<OrderPlan, 'id' | 'leavesIn'> = {
    type: orderTypes.IN_BUSINESS,
    stops: [shanghai, hangzhou],
    crew: [drivers[0], drivers[1]],
    tractor: tractors[0],
    trailers: [trailers[0].id],
  };
  // The partial plan is spread last and wins. Fields are replaced whole, so new stops or trailers
  // don't mix with the usual ones.
  const order = (id: string, leavesIn: number, plan: Partial<OrderPlan> = {}) =>
    buildOrder({ ...usual, id, leavesIn, ...plan }, clock);
  const branch: Partial<OrderPlan> = {
    type: orderTypes.BRANCH_BUSINESS,
    stops: [shanghai, branches.jiading, branches.kunshan],
  };
  // One driver, with no second, and a vehicle and trailer of his own.
  const external: Partial<OrderPlan> = { crew: [drivers[3]], tractor: tractors[3], trailers: [trailers[3].id] };
  const outside: Partial<OrderPlan> = {
    ...external,
    type: orderTypes.OUT_BUSINESS,
    stops: [shanghai, hangzhou, branches.ningbo],
  };

  // The generated orders take the ids from YS26061007 to YS26061023 and leave a day apart, the
  // first in 48 hours. An id added to ORDER must stay out of that range, since a lookup returns
  // the first match.
  const ongoing = [
    order(ORDER.internal, 0, { stops: [shanghai, suzhou, nanjing, hefei] }),
    order(ORDER.singleLeg, 1),
    order(ORDER.dropTrailer, 27, { stops: [shanghai, suzhou, nanjing], trailers: [trailers[0].id, trailers[1].id] }),
    order(ORDER.emptyRun, 1, { type: orderTypes.EMPTY_BUSINESS, stops: [shanghai, serviceStation] }),
    order(ORDER.branch, 1, branch),
    order(ORDER.rigid, 1, { stops: [shanghai, suzhou], tractor: tractors[5] }),
    ...times(17, (index) => order(`YS${26061007 + index}`, 48 + index * 24, { stops: cycle(ROUTES, index) })),
    order(ORDER.external, 0, outside),
    order(ORDER.externalInternal, 1, { ...external, stops: [shanghai, suzhou, nanjing] }),
    order(ORDER.trailerMove, 2, { ...external, type: orderTypes.MOVE_BUSINESS, stops: [shanghai, branches.jiading] }),
    order(ORDER.foreign, 1, { crew: [drivers[4], drivers[5]], tractor: tractors[4], trailers: [trailers[4].id] }),
  ];

  // Departures lie 24 hours apart going back, and the ids count up from YS26051001. The named past
  // orders depend on this: index 0 left a day ago, index 1 is the first branch order, as 1 % 6 is
  // 1, and index 9 is YS26051010, gone 240 hours ago.
  const finished = [
    ...times(24, (index) =>
      order(`YS${26051001 + index}`, -24 * (index + 1), index % 6 === 1 ? branch : { stops: cycle(ROUTES, index) }),
    ),
    order(ORDER.externalFinished, -30, outside),
  ];
  // Running through all steps sets the leave and finish times from the planned ones, so the order
  // counts as finished. The settled mileage is put 3 km above the plan, 203 for a planned 200, so
  // that the two figures can be told apart.
  for (const done of finished) {
    Object.assign(advanceTo(done), { isOrderFinish: true, statementMileage: (done.plannedMileage ?? 0) + 3 });
  }
  // Relies on the loop above having produced this id; otherwise orderById refuses while the state
  // is being built.
  orderById(finished, ORDER.finishedEarlier).mileageApplication = {
    applyModifyMileage: 318,
    applyMileagePhotos: files.picture('dashboard', '里程表'),
    remark: '沪昆高速施工封闭，绕行国道',
    auditRemark: '轨迹未见绕行，请核实',
    modifyMileageAuditStatus: mileageAudit.STATUS_NOPASS,
  };

  // Ongoing orders come first, and the lists served to the driver keep this order.
  return { orders: [...ongoing, ...finished] };
});

/**
 * Takes an unknown value because ids come straight from requests. The match is strict, and
 * anything else is refused, so callers always get an order.
 */
export const orderById = (orders: FleetOrder[], id: unknown) =>
  orders.find((order) => order.id === id) ?? refuse('运输凭单不存在');

/**
 * Searches all orders, since a section id is sent without its order. YS26061001-2 gives the second
 * leg of YS26061001, along with the order itself.
 */
export function legById(orders: FleetOrder[], orderSectionId: unknown) {
  for (const order of orders) {
    const leg = order.sectionPojoList.find((leg) => leg.orderSectionId === orderSectionId);
    if (leg) return { order, leg };
  }
  return refuse('区间线路不存在');
}

/**
 * Matches the first or the second driver. For a user who is no driver the search is for the string
 * "undefined", which equals neither an id nor the null of an empty second seat, so the list is
 * empty.
 */
export const ordersOf = (orders: FleetOrder[], user: User) =>
  orders.filter((order) => [order.driverFirstId, order.driverSecondId].includes(String(driverOf(user)?.id)));
