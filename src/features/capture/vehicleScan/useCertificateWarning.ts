import { useQuery } from '@tanstack/react-query';
import { certificateWarningQuery } from '@/features/tasks/shared/certificateWarningQuery';

/** The warning about the candidate's certificates, asked for anew with every candidate. */
export function useCertificateWarning(carTrailerId = '') {
  const query = certificateWarningQuery(carTrailerId);
  const { data, isFetching } = useQuery({ ...query, enabled: carTrailerId !== '' && query.enabled, gcTime: 0 });
  return { warning: data?.warnMessage, loading: isFetching };
}
