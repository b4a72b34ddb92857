import { QueryClient } from '@tanstack/react-query';
import { BusinessError } from './envelope';

const RETRIES = 3;

/** After a time-out the user has waited long enough: three more would keep his screen loading for two minutes. */
const retry = (failures: number, error: Error) =>
  failures < RETRIES && !(error instanceof BusinessError && error.transportFailure === 'timeout');

/** Shared by both root components. A phone has no window focus or online events, so the browser ignores them too. */
export const globalQueryClient = new QueryClient({
  defaultOptions: {
    queries: { retry, refetchOnWindowFocus: false, refetchOnReconnect: false, networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});
