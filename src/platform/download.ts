import { File, Paths } from 'expo-file-system';
import { CALL_LIMIT_MS, withTimeLimit } from './timeLimit';

export type ReportBytes = (received: number, total: number) => void;

export interface DownloadOptions {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  report?: ReportBytes;
}

/** Fetches a file into the app's cache. It may take any time while bytes arrive, and fails once they have stopped. */
export const downloadToCache = (url: string, name: string, { headers, signal, report }: DownloadOptions = {}) =>
  withTimeLimit(
    CALL_LIMIT_MS,
    (signal, restartClock) =>
      File.downloadFileAsync(url, new File(Paths.cache, name), {
        headers,
        signal,
        idempotent: true,
        onProgress({ bytesWritten, totalBytes }) {
          restartClock();
          report?.(bytesWritten, totalBytes);
        },
      }),
    signal,
  );
