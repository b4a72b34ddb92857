import { useQuery } from '@tanstack/react-query';
import { apiQuery } from '@/core/http/apiQuery';
import { selectCarIdWarning } from '@/features/tasks/api';
import { isTrailerNumber } from '@/features/tasks/rules';

/** The server's warning about a vehicle's expiring certificates. A text with "=" is a code, not a number. */
export function useCertificateWarning(carTrailerId = '') {
  const { data, isFetching } = useQuery({
    ...apiQuery('selectCarIdWarning', selectCarIdWarning, {
      carTrailerId,
      carTrailerType: isTrailerNumber(carTrailerId) ? 20 : 10,
    }),
    enabled: carTrailerId !== '' && !carTrailerId.includes('='),
    retry: false,
    gcTime: 0,
  });
  return { warning: data?.warnMessage, loading: isFetching };
}
