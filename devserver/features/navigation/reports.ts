/*
 * Handles what drivers report on the way, and builds a made-up track for the off-route page. Event
 * and traffic reports add an entry to the order itself, so other readers of the task state see
 * them. A traffic report also opens a photo request, whose returned number the client then uses to
 * poll for the image status. Track feedback is kept per order and read back with its type resolved
 * to an enum record.
 */
import type { OffRouteDetail, Point } from '@/features/navigation/offRoute/types';
import type { AbnormalEventReport, TrackFeedback, TrafficReport } from '@/features/navigation/types';
import type { Site } from '../../fleet/sites';
import { refuse, success } from '../../framework/answers';
import { enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { times } from '../../framework/rows';
import type { FleetOrder } from '../tasks/buildOrder';
import { orderById, taskState } from '../tasks/state';
import { eventTypes, feedbackTypes, reportState } from './reportState';

const STEPS = 20;
const pointOf = ({ longitude, latitude }: Site): Point => [longitude, latitude];

/** A gently winding road from one site to the next. */
const road = (from: Site, to: Site) =>
  times(STEPS + 1, (step): Point => {
    const part = step / STEPS;
    // One full sine wave is zero at both ends, so the road still starts and ends at the sites. Its
    // height is 6% of the longitude difference, so a road running due north stays straight.
    const bend = Math.sin(part * 2 * Math.PI) * 0.06 * Math.abs(to.longitude - from.longitude);
    return [
      from.longitude + (to.longitude - from.longitude) * part,
      from.latitude + (to.latitude - from.latitude) * part + bend,
    ];
  });

/** The truck has driven two thirds of the way, with one detour. */
function offRouteDetail({ sectionPojoList: legs }: FleetOrder): OffRouteDetail {
  const standardLine = legs.flatMap(({ from, to }) => road(from, to));
  // Two legs give 42 points, of which the first 28 count as driven. Points 5 to 9 are moved 0.15
  // degrees north; the error range 4 to 10 names the last point before the detour and the first
  // one after it.
  const orderLine = standardLine
    .slice(0, Math.round((standardLine.length * 2) / 3))
    .map(([lon, lat], index): Point => [lon, index > 4 && index < 10 ? lat + 0.15 : lat]);
  return {
    standardLine,
    orderLine,
    errorIndexRange: [[4, 10]],
    startPoint: standardLine[0],
    middleSites: legs.slice(1).map(({ from }) => pointOf(from)),
    endPoint: standardLine.at(-1),
  };
}

export const reportEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const { orders } = use(taskState);
  const state = use(reportState);

  json<AbnormalEventReport>('/api/App/eventReport/insert', (report) => {
    const reportType = enumOf(eventTypes, report.reportType);
    orderById(orders, report.orderId).eventReportDetailVos.push({ reportType, createTime: clock.time() });
    state.events.push(report);
    return success({ message: '上报成功' });
  });

  json<TrafficReport>('/api/App/trafficReport/insert', ({ orderId }) => {
    orderById(orders, orderId).eventReportDetailVos.push({
      reportType: eventTypes.TRAFFIC_JAM,
      createTime: clock.time(),
    });
    // push returns the new length, which serves as a request number counted from 1. The states are
    // copied because polling removes them one by one.
    return state.photoRequests.push([...state.photoStates]);
  });
  json<{ actionId: number }>('/api/App/trafficReport/selectImageStatus', ({ actionId }) => {
    const states = state.photoRequests[actionId - 1] ?? refuse('取证记录不存在');
    // With states 20 and 30, the first look answers 20 and every later one 30, since the last
    // entry is not removed.
    return states.length > 1 ? states.shift() : states[0];
  });

  form('/api/taskRouteApp/selectTrackDesc', ({ orderId }) => {
    const saved = state.feedback.get(orderId);
    return saved && { problemDesc: saved.problemDesc, feedbackType: enumOf(feedbackTypes, saved.feedbackType) };
  });
  json<TrackFeedback>('/api/taskRouteApp/updateTrackDesc', (report) => {
    // A later report for the same order replaces the earlier one.
    state.feedback.set(orderById(orders, report.orderId).id, report);
  });

  json('/api/taskRouteApp/insertNoTrafficRecord', () => null);
  json('/api/taskRouteApp/insertErrorRecord', () => null);
  json<{ orderId: string }>('/api/taskRoute/selectOffRouteDetail', ({ orderId }) =>
    offRouteDetail(orderById(orders, orderId)),
  );
});
