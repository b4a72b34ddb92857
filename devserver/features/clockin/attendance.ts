/*
 * Serves clocking in for a whole order: its stops, the punches at them, the start and end of
 * transport and the clock at the dock. Stops are not stored; stopsOf derives them from the order's
 * legs at each request, so what a punch changes on a leg shows in the next reading. Dock clocks
 * are kept apart, in attendanceState under the order id.
 */
import type {
  ClockOrderInfo,
  OrderStopInfo,
  StopClockRecord,
  StopPunchRequest,
  TrailerClockRecord,
} from '@/features/clockin/attendance/types';
import type { CarStageClockRequest } from '@/features/clockin/dock/types';
import { metresBetween } from '../../fleet/sites';
import { refuse, success } from '../../framework/answers';
import { yesNo } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import type { FleetOrder } from '../tasks/buildOrder';
import { completeStep, finishTransport, startTransport } from '../tasks/progress';
import { orderById, taskState } from '../tasks/state';
import { attendanceState, dockStatus } from './attendanceState';

const DEPARTURE_RANGE_METRES = 2000;

/**
 * The first leg gives both its ends and later legs only their destination, so n legs make n + 1
 * stops. A stop takes its arrival from the leg that ends there and its departure from the leg that
 * begins there. With legs A-B and B-C, B reads the arrival of legs[0] and the departure of
 * legs[1]; A has no arrival and C no departure.
 */
const stopsOf = ({ sectionPojoList: legs }: FleetOrder): OrderStopInfo[] =>
  legs
    .flatMap(({ from, to }, index) => (index === 0 ? [from, to] : [to]))
    .map((site, index) => ({
      stopSeq: index + 1,
      locationCode: site.code,
      locationName: site.name,
      lat: site.latitude,
      lon: site.longitude,
      appArriveTime: legs[index - 1]?.appArriveTime ?? null,
      appLeaveTime: legs[index]?.appLeaveTime ?? null,
    }));

/**
 * Times not yet punched are dropped, so a stop yields none, one or two records, the arrival first.
 */
const recordsOf = ({ locationName, appArriveTime, appLeaveTime }: OrderStopInfo): StopClockRecord[] =>
  Object.entries({ 到达时间: appArriveTime, 发车时间: appLeaveTime })
    .filter(([, eventTime]) => eventTime)
    .map(([remarks, eventTime]) => ({
      locationName,
      information: [
        { remarks, eventTime },
        { remarks: '打卡地点', locationName },
      ],
    }));

export const stopAttendanceEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const { orders } = use(taskState);
  const { dockClocks, lowBatteries } = use(attendanceState);
  const clocked = () => success({ message: '打卡成功' });

  form('/api/clock/selectOrderById', ({ id }): ClockOrderInfo => {
    const order = orderById(orders, id);
    const { carId, actualSchedule, planArriveTime, actualLeaveTime } = order;
    return {
      ...{ id, carId, actualSchedule, planArriveTime, actualLeaveTime },
      plannedStartTime: order.time,
      actualArriveTime: order.transportFinishTime,
      milesDistanceUpward: order.plannedMileage,
      orderStops: stopsOf(order),
    };
  });
  json<{ id: string }>('/api/App/selectAttendanceOrderTwo', ({ id }) => ({
    appOrderRecordVos: stopsOf(orderById(orders, id)).flatMap(recordsOf),
  }));

  json<StopPunchRequest>('/api/clock/updatePunchOutDriver', ({ orderClockVo: punch, punchInTime }) => {
    const order = orderById(orders, punch.id);
    const departs = punch.clockType === 'DEPART_APP';
    // stopSeq counts from 1. Leaving stop 2 belongs to leg index 1, reaching it to index 0.
    // Reaching stop 1 or leaving the last stop points outside the list and is refused.
    const leg = order.sectionPojoList[Number(punch.stopSeq) - (departs ? 1 : 2)] ?? refuse('打卡站点不存在');
    const phone = { latitude: Number(punch.latitude), longitude: Number(punch.longitude) };
    // An arrival has had its own fence check or site code.
    if (departs && metresBetween(leg.from, phone) > DEPARTURE_RANGE_METRES) refuse('不在站点打卡范围内');
    // This comes after the checks, so a refused punch leaves the order as it was.
    completeStep(order, leg, departs ? 'departClock' : 'arriveClock', punchInTime);
    return clocked();
  });
  json('/api/clock/updateLogClock', () => undefined);
  json<TrailerClockRecord>('/api/clock/updateClock', ({ id, clockType }) => {
    // Any clock type other than DEPART_APP ends the transport. The time is the server's, not the
    // request's.
    (clockType === 'DEPART_APP' ? startTransport : finishTransport)(orderById(orders, id), clock.time());
    return clocked();
  });

  form('/api/outCarStageClock/selectWhetherClock', ({ orderId = '' }) => {
    if (!dockClocks.has(orderId)) refuse('请先完成靠台打卡');
  });
  form('/api/outCarStageClock/selectRecord', ({ orderId }) => {
    const { id, carId, actualSchedule, time } = orderById(orders, orderId);
    // Until the dock clock exists, the answer is put together from the order and marked as not
    // clocked.
    return dockClocks.get(id) ?? { carId, actualSchedule, planStartTime: time, clockStatus: dockStatus.NOT_CLOCK };
  });
  json<CarStageClockRequest>('/api/outCarStageClock/insertRecord', (request) => {
    const record = { ...request, clockStatus: dockStatus.ALREADY_CLOCK, arriveLocationTime: clock.time() };
    // Clocking again for the same order replaces the earlier record.
    dockClocks.set(orderById(orders, request.orderId).id, record);
    return success({ message: '靠台打卡成功' });
  });
  json('/api/App/insertBusinessDataRecord', () => undefined);

  // The answer is yes when the battery is not known to be low, which includes plates that nobody
  // has listed.
  form(
    '/api/trailerBatteryWarnMobile/selectLatestStatus',
    ({ licensePlate = '' }) => yesNo(!lowBatteries.has(licensePlate)).key,
  );
});
