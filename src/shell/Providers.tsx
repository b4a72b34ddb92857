import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { globalQueryClient } from '@/core/http/queryClient';
import { store } from '@/core/store/store';
// The token check hands its findings to this model, so it must be there from the start.
import '@/core/models/users';

/** The store and the query cache, which both root components share. */
export function Providers({ children }: PropsWithChildren) {
  return (
    <Provider store={store}>
      <QueryClientProvider client={globalQueryClient}>{children}</QueryClientProvider>
    </Provider>
  );
}
