import { apiQuery } from '@/core/http/apiQuery';
import { selectCarIdWarning } from '../api';
import { isTrailerNumber } from '../rules';

/** The server's warning about a vehicle's expiring certificates. A text with "=" is a code that was never decoded. */
export const certificateWarningQuery = (carTrailerId: string) => ({
  ...apiQuery('selectCarIdWarning', selectCarIdWarning, {
    carTrailerId,
    carTrailerType: isTrailerNumber(carTrailerId) ? 20 : 10,
  }),
  enabled: !carTrailerId.includes('='),
  retry: false,
});
