import { queryOptions } from '@tanstack/react-query';
import { answeredData } from '@/core/http/apiQuery';
import { isSuccess } from '@/core/http/envelope';
import { selectById, selectPunchMode } from './api';
import { LOCATION_CHANNEL, type PunchModeQuery, type SiteRecord } from './types';

// Neither is fetched by itself. A drawer shows what is cached while it asks again.

/** An empty record when the site is not found. Fails when no answer comes. */
export const siteQuery = (locationCode: string | undefined) =>
  queryOptions({
    queryKey: ['selectById', { locationCode }],
    queryFn: async (): Promise<SiteRecord> => answeredData(await selectById({ locationCode })) ?? {},
    enabled: false,
    retry: false,
  });

/** The site's channel. Fails with the server's message. */
export const punchModeQuery = (body: PunchModeQuery) =>
  queryOptions({
    queryKey: ['selectPunchMode', body],
    queryFn: async () => {
      const answer = await selectPunchMode(body);
      if (!isSuccess(answer)) throw new Error(answer?.message);
      return answer.data || LOCATION_CHANNEL;
    },
    enabled: false,
    retry: false,
  });
