/*
 * Answers the two trailer move checks from the user alone: the first needs a driver record, the
 * second a site code.
 */
import { driverOf } from '../../fleet/people';
import { defineEndpoints } from '../../framework/feature';

export const trailersHomeEndpoints = defineEndpoints(({ json }) => {
  json('/api/bindTrailer/checkMoveTrailerDriver', (_, { user }) => Boolean(driverOf(user)));
  json('/api/bindTrailer/checkMoveTrailerDriverWithLocation', (_, { user }) => Boolean(user.siteCode));
});
