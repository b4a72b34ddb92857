/*
 * Declares the navigation feature's requests as typed functions. `postJson` and `postForm` take a
 * path and give back the function to call, and the type arguments fix its body and, where one is
 * named, its answer. Jam photos take two steps: `insertTrafficReport` answers an id, and
 * `selectImageStatus` asks for the state under an `actionId`.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Id } from '@/core/id';
import type {
  AbnormalEventReport,
  AmapMpIdData,
  ExpandMpidResult,
  LegEnds,
  LegRef,
  NavigationEvent,
  SavedFeedback,
  SingleNavigationEvent,
  TrackFeedback,
  TrafficReport,
} from './types';

export const selectGaodMpid = postJson<{ orderId: Id; orderSectionId: Id }, AmapMpIdData>(
  '/api/taskRouteApp/selectGaodMpid',
);
/**
 * Leg and ends are sent as in `updateTrackMpid`, with the current position in place of an `mpid`.
 */
export const selectExpandMpid = postJson<
  LegRef & LegEnds & { currentLat: number; currentLon: number },
  ExpandMpidResult
>('/api/taskRouteApp/selectExpandMpid');
export const updateTrackMpid = postJson<LegRef & LegEnds & { mpid: string }>('/api/taskRouteApp/updateTrackMpid');
/**
 * Takes a list of events for one leg, while `insertSingleNavigationEvent` has a body type of its
 * own. `carId` may be left out.
 */
export const insertNavigationEventApi = postJson<LegRef & { carId?: string; eventList: NavigationEvent[] }>(
  '/api/taskRouteApp/insertNavigationEvent',
);
export const insertSingleNavigationEvent = postJson<SingleNavigationEvent>(
  '/api/taskRouteApp/insertSingleNavigationEvent',
);
export const insertNoTrafficRecord = postJson<LegRef & { noTrafficRange: unknown }>(
  '/api/taskRouteApp/insertNoTrafficRecord',
);
/**
 * `platform` is a literal type, so a call with another value does not compile.
 */
export const insertErrorRecord = postJson<{ orderId: Id; mpid: string; errorCode: string; platform: 'Android' }>(
  '/api/taskRouteApp/insertErrorRecord',
);

/** Answers 1 when the vehicle's on-board device can photograph a jam. */
export const getTrafficReportGps = postForm<{ carId: string }, number>('api/App/trafficReport/getGps');
/** Answers one of `PHOTO_STATE`. */
export const selectImageStatus = postJson<{ actionId: Id }, number>('/api/App/trafficReport/selectImageStatus');
/** Answers the id of the request for jam photos. */
export const insertTrafficReport = postJson<TrafficReport, Id>('/api/App/trafficReport/insert');
export const insertEventReport = postJson<AbnormalEventReport>('/api/App/eventReport/insert');

/**
 * Sent by the error report form, which reads `selectTrackDesc` for the same order to fill its
 * fields.
 */
export const updateTrackDesc = postJson<TrackFeedback>('/api/taskRouteApp/updateTrackDesc');
export const selectTrackDesc = postForm<{ orderId?: string }, SavedFeedback>('/api/taskRouteApp/selectTrackDesc');
/**
 * `object` accepts any non-primitive value, so the compiler does not check the fields of this
 * body.
 */
export const updateTaskTrackInfo = postJson<object>('/api/taskRouteApp/updateTaskTrackInfo');
