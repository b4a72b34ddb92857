import { useQuery } from '@tanstack/react-query';
import { apiQuery, awaitingOf } from '@/core/http/apiQuery';
import { selectLocationCode } from './api';

const SCAN_OPTIONAL = 10;

/** Whether a site forces its QR code: true until that site's own answer says otherwise. */
export function useForceQRScan(locationCode: string | undefined, { enabled = true, staleTime = 0 } = {}) {
  const read = useQuery({
    ...apiQuery('selectLocationCode', selectLocationCode, { locationCode }),
    enabled: enabled && Boolean(locationCode),
    staleTime,
    retry: false,
  });
  return { forceQRScan: Number(read.data) !== SCAN_OPTIONAL, lookUp: awaitingOf(read) };
}
