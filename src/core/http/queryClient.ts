import { QueryClient } from '@tanstack/react-query';

/** Shared by both root components. A phone has no window focus or online events, so the browser ignores them too. */
export const globalQueryClient = new QueryClient({
  defaultOptions: {
    queries: { refetchOnWindowFocus: false, refetchOnReconnect: false, networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});
