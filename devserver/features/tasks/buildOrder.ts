/*
 * Turns a short plan (stops, crew, tractor, trailers, hours until departure) into a complete order
 * in its first state. The legs are computed first, one for each pair of neighbouring stops, and
 * the order's times, mileage, load lines and stop details are then derived from them. The result
 * is a plain mutable object, which other modules change in place as the journey goes on.
 */
import type { EnumRecord, TaskStep } from '@/core/enums';
import type { EmptyTrueMileage } from '@/features/inspections/vehicleCheck/types';
import type {
  LoadSegment,
  MileageApplyInfo,
  Order,
  OrderStopDetail,
  PdaBinding,
  SectionPojo,
  SectionStepInfo,
  TrailerNoField,
} from '@/features/tasks/types';
import type { drivers } from '../../fleet/people';
import { metresBetween, type Site } from '../../fleet/sites';
import type { tractors } from '../../fleet/vehicles';
import type { Clock } from '../../framework/Clock';
import { yesNo } from '../../framework/enums';
import { carFeatures, confirmStatus, orderTypes, transportStatus } from './enums';

/**
 * A leg carries both its Site objects and the flat location fields copied from them. The two
 * status lists hold the progress: four positions for leaving and two for arriving, addressed by
 * index in progress.ts, so their length and order must stay as they are.
 */
export interface Leg extends SectionPojo, SectionStepInfo {
  from: Site;
  to: Site;
  leaveStepStatus: TaskStep[];
  arriveStepStatus: TaskStep[];
}

/** The order as it is served, and beside it what other endpoints keep about it. */
export interface FleetOrder extends Order {
  /**
   * The fields repeated here narrow those of Order, so that code working on a FleetOrder can read
   * them without null checks.
   */
  id: string;
  carId: string;
  orderType: EnumRecord;
  sectionPojoList: Leg[];
  eventReportDetailVos: NonNullable<Order['eventReportDetailVos']>;
  carCostApplyDetailVos: NonNullable<Order['carCostApplyDetailVos']>;
  fuleTableData: NonNullable<Order['fuleTableData']>;
  loads: LoadSegment[];
  dockBindings: PdaBinding[];
  mileageApplication?: MileageApplyInfo;
  trueMileage?: EmptyTrueMileage;
}

type Driver = (typeof drivers)[number];

export interface OrderPlan {
  id: string;
  type: EnumRecord;
  /**
   * The tuple demands at least two stops, which guarantees at least one leg.
   */
  stops: [Site, Site, ...Site[]];
  /** Hours from now to the planned departure. */
  leavesIn: number;
  crew: [Driver, Driver?];
  tractor: (typeof tractors)[number];
  /** One for the whole way, or one for each leg. */
  trailers: string[];
}

/**
 * The position matches the trailer's position in the plan: the first entry belongs to trailers[0],
 * and so on. It has three entries, as the order has three trailer number fields.
 */
const TRAILER_FIELDS: TrailerNoField[] = [
  { field: 'ORDER_TRAILER', value: '车挂号' },
  { field: 'ORDER_TRAILER_SECOND', value: '第二车挂号' },
  { field: 'ORDER_TRAILER_THIRD', value: '第三车挂号' },
];

const place = (site: Site) => site.name.replace('分拨中心', '');
const documentRoomPhone = (site: Site) => `13900${site.code}`;

/**
 * Walks along the stops with a running start site and a running hour, both moved on at the end of
 * each round. The callbacks therefore depend on being run in stop order.
 */
function buildLegs({ id, stops, leavesIn, tractor, trailers }: OrderPlan, clock: Clock) {
  // Counts from the start of the current hour, not from this minute. At 10:40, 0 gives 10:00,
  // which is already past, and 1 gives 11:00.
  const at = (hours: number) => clock.now().startOf('hour').add(hours, 'hour').format('YYYY-MM-DD HH:mm:ss');
  let [from] = stops;
  let hour = leavesIn;
  return stops.slice(1).map((to, index): Leg => {
    // Adds a fifth to the distance between the sites and rounds to whole kilometres: 100,000
    // metres become 120.
    const planMileage = Math.round((metresBetween(from, to) * 1.2) / 1000);
    // Rounded up, so planned arrivals also fall on the full hour: 120 km at 70 km an hour take 2
    // hours.
    const hours = Math.ceil(planMileage / 70);
    // Section ids are the order id plus a number from 1, such as YS26061001-2 for the second leg.
    // A leg without a trailer of its own takes the first one, which is how a single trailer serves
    // the whole way. Only the first step of the first leg starts as due.
    const leg: Leg = {
      from,
      to,
      orderSectionId: `${id}-${index + 1}`,
      sectionNum: index + 1,
      startLocationCode: from.code,
      startLocationName: from.name,
      startLocationAddress: from.address,
      startDocumentRoomPhone: documentRoomPhone(from),
      planDepartTime: at(hour),
      arriveLocationCode: to.code,
      arriveLocationName: to.name,
      arriveLocationAddress: to.address,
      arriveDocumentRoomPhone: documentRoomPhone(to),
      planArriveTime: at(hour + hours),
      planMileage,
      carId: tractor.id,
      trailerId: trailers[index] ?? trailers[0] ?? null,
      leaveStepStatus: [index === 0 ? 'NOT_FINISHED' : 'NOT_STARTED', 'NOT_STARTED', 'NOT_STARTED', 'NOT_STARTED'],
      arriveStepStatus: ['NOT_STARTED', 'NOT_STARTED'],
    };
    from = to;
    // Leaves one hour at the stop. A leg that departs at hour 0 and takes 2 hours arrives at hour
    // 2, and the next departs at hour 3.
    hour += hours + 1;
    return leg;
  });
}

/**
 * There is one more stop than there are legs: stop n is reached by leg n-1 and left by leg n. The
 * first stop thus has no arrival time and the last no departure time. With two trailers on three
 * stops, just the middle stop is marked for a trailer change. The first stop keeps its trailer
 * field even if the plan has no trailer.
 */
const internalStops = ({ stops, trailers }: OrderPlan, legs: Leg[]) =>
  stops.map(
    (site, index): OrderStopDetail => ({
      locationName: site.name,
      address: site.address,
      planArriveTime: legs[index - 1]?.planArriveTime ?? null,
      planDepartTime: legs[index]?.planDepartTime ?? null,
      dropTrailer: yesNo(index > 0 && index < trailers.length),
      trailerNoValue: trailers[index] ?? null,
      trailerNoField: index < Math.max(1, trailers.length) ? TRAILER_FIELDS[index] : null,
      trailerAuditStatus: yesNo(true),
    }),
  );

/** A dispatched order on which nothing has been done yet. */
export function buildOrder(plan: OrderPlan, clock: Clock): FleetOrder {
  const {
    id,
    type,
    stops,
    crew: [first, second],
    tractor,
    trailers,
  } = plan;
  const legs = buildLegs(plan, clock);
  // Compared by identity, so the plan must use the very object from orderTypes, not a copy with
  // the same key.
  const internal = type === orderTypes.IN_BUSINESS;
  // The tractor's length alone decides between a rigid truck and a tractor with trailer. A rigid
  // truck still keeps the trailer number given in the plan.
  const rigid = tractor.length === 9.6;
  const [source] = stops;
  // The fallback is there for the type of at(); with two or more stops the last one exists.
  const destination = stops.at(-1) ?? source;
  const schedule = stops.map(place).join('-');
  const plannedMileage = legs.reduce((total, leg) => total + (leg.planMileage ?? 0), 0);
  // An internal order lists all its stops with times and trailers, any other type just the sites
  // between start and end. The field for the other kind is null.
  return {
    id,
    orderType: type,
    transportStatus: transportStatus.SHIPMENT_TRANSPORT_WAIT,
    actualSchedule: schedule,
    planScheduleName: schedule,
    time: legs[0]?.planDepartTime,
    planArriveTime: legs.at(-1)?.planArriveTime,
    actualLeaveTime: null,
    transportFinishTime: null,
    isOrderFinish: false,
    plannedMileage,
    statementMileage: null,
    fuelStandard: Math.round(plannedMileage * 0.31),
    carId: tractor.id,
    trailerNo: trailers[0] ?? null,
    trailerNoSecond: trailers[1] ?? null,
    trailerNoThird: trailers[2] ?? null,
    carTypeLength: rigid ? 9.6 : 17.5,
    carFeature: rigid ? carFeatures.SINGLE_CAR : carFeatures.HEAD_HANGING,
    dropTrailer: yesNo(trailers.length > 1),
    driverFirstId: String(first.id),
    driverFirstName: first.driverName,
    driverSecondId: second ? String(second.id) : null,
    driverSecondName: second?.driverName ?? null,
    driverConfirmStatus: confirmStatus.DRIVER_CONFIRMED,
    confirmerCode: first.empId,
    sourceProvince: source.province,
    sourceCity: source.city,
    sourceAddress: source.address,
    destProvince: destination.province,
    destCity: destination.city,
    destAddress: destination.address,
    appInBusinessOrderStopDetailVos: internal ? internalStops(plan, legs) : null,
    appOutBusinessOrderStopDetailVos: internal ? null : stops.slice(1, -1),
    sectionPojoList: legs,
    eventReportDetailVos: [],
    carCostApplyDetailVos: [],
    fuleTableData: [],
    loads: legs.map(({ sectionNum, from, to }) => ({ seq: sectionNum, lineName: `${place(from)}-${place(to)}` })),
    dockBindings: [],
  };
}
