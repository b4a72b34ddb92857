import type { Backend } from '../../devserver/framework/Backend';
import { DROPPED } from '../../devserver/framework/Faults';

/** Under Jest, hands the app's calls straight to a stand-in back end. */
export function connect(backend: Backend) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const outcome = await backend.handle(new Request(String(url), { ...init, signal: undefined }));
    if (outcome === DROPPED) throw new TypeError('Network request failed');
    return new Response(outcome.body, { status: outcome.status, headers: outcome.headers });
  });
}
