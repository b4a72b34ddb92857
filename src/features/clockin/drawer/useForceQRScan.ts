import { useQuery } from '@tanstack/react-query';
import { apiQuery } from '@/core/http/apiQuery';
import { selectLocationCode } from './api';

const SCAN_OPTIONAL = 10;

/** Whether a site forces its QR code: true until that site's own answer says otherwise. */
export function useForceQRScan(locationCode: string | undefined, { enabled = true, staleTime = 0 } = {}) {
  const { data } = useQuery({
    ...apiQuery('selectLocationCode', selectLocationCode, { locationCode }),
    enabled: enabled && Boolean(locationCode),
    staleTime,
    retry: false,
  });
  return data !== SCAN_OPTIONAL;
}
