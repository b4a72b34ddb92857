import { queryOptions } from '@tanstack/react-query';
import { answeredData } from '@/core/http/apiQuery';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { selectById, selectPunchMode } from './api';
import { LOCATION_CHANNEL, type PunchModeQuery, type SiteRecord } from './types';

// Neither is fetched by itself. A drawer shows what is cached while it asks again.

/** An empty record when the site is not found, or the leg names none. Fails when no answer comes. */
export const siteQuery = (locationCode: string | undefined) =>
  queryOptions({
    queryKey: ['selectById', { locationCode }],
    queryFn: async (): Promise<SiteRecord> =>
      (locationCode ? answeredData(await selectById({ locationCode })) : undefined) ?? {},
    enabled: false,
    retry: false,
  });

/** The site's channel. Fails with the server's message; a lost call fails only while no answer is held. */
export const punchModeQuery = (body: PunchModeQuery) =>
  queryOptions({
    queryKey: ['selectPunchMode', body],
    queryFn: async ({ client, queryKey }): Promise<number> => {
      const answer = await selectPunchMode(body);
      const held = client.getQueryData<number>(queryKey);
      if (held && !isAnswered(answer)) return held;
      if (!isSuccess(answer)) throw new Error(answer?.message || '打卡异常请联系管理员');
      return Number(answer.data) || LOCATION_CHANNEL;
    },
    enabled: false,
    retry: false,
  });
