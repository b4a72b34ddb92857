/*
 * Fetches an address into a blob while counting its bytes, each chunk restarting the time limit.
 */
import type { DownloadOptions } from './download';
import { CALL_LIMIT_MS, withTimeLimit } from './timeLimit';

export class HttpError extends Error {
  constructor(readonly status: number) {
    super(`HTTP ${status}`);
  }
}

/** Fetches a file whole. It may take any time while bytes arrive, and fails once they have stopped. */
export const downloadBlob = (url: string, { headers, signal, report }: DownloadOptions = {}) =>
  withTimeLimit(
    CALL_LIMIT_MS,
    async (signal, restartClock) => {
      const response = await fetch(url, { headers, signal });
      // `fetch` resolves for a refused request too, so the status has to be turned into an error
      // here.
      if (!response.ok) throw new HttpError(response.status);

      // Without the header this is `Number(null)`, so a total of 0 means unknown.
      const total = Number(response.headers.get('content-length'));
      let received = 0;
      const counter = new TransformStream<Uint8Array, Uint8Array>({
        transform(chunk, output) {
          restartClock();
          received += chunk.length;
          report?.(received, total);
          output.enqueue(chunk);
        },
      });
      // The headers go along because the blob takes its type from `content-type`.
      return new Response(response.body?.pipeThrough(counter), { headers: response.headers }).blob();
    },
    signal,
  );
