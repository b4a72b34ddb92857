import { useEffect, useEffectEvent, useState } from 'react';
import { cachedPdfName, discardPdf, loadPdf } from './pdfCache';

export interface PdfRequest {
  uri?: string | null;
  headers?: Record<string, string>;
  /** Names the cached copy; the address does when it is empty. */
  cacheKey?: string | number | null;
  onError?: (error: Error) => void;
}

export type PdfDocument =
  { status: 'empty' | 'loading' } | { status: 'ready'; localUri: string } | { status: 'failed'; error: Error };

function toError(failure: unknown) {
  if (failure instanceof Error) return failure;
  const message = failure && typeof failure === 'object' && 'message' in failure ? failure.message : failure;
  return new Error(typeof message === 'string' ? message : '');
}

/** Loads a PDF through the download cache. Hand `onRenderError` to the view that draws it. */
export function usePdfDocument({ uri, headers = {}, cacheKey, onError }: PdfRequest) {
  const [pdf, setPdf] = useState<PdfDocument>({ status: uri ? 'loading' : 'empty' });
  const name = cachedPdfName(cacheKey, uri ?? '');
  // Hosts build their headers anew at each render; only other values start another load.
  const headerValues = JSON.stringify(Object.entries(headers).sort());

  function fail(failure: unknown) {
    const error = toError(failure);
    setPdf({ status: 'failed', error });
    onError?.(error);
  }
  const onLoadError = useEffectEvent(fail);

  useEffect(() => {
    setPdf({ status: uri ? 'loading' : 'empty' });
    if (!uri) return;
    const load = new AbortController();
    const { signal } = load;
    loadPdf(uri, name, { headers: Object.fromEntries(JSON.parse(headerValues)), signal }).then(
      (localUri) => signal.aborted || setPdf({ status: 'ready', localUri }),
      (failure: unknown) => signal.aborted || onLoadError(failure),
    );
    return () => load.abort();
  }, [uri, name, headerValues]);

  function onRenderError(failure: unknown) {
    // Kept, the copy would fail at every later opening.
    void discardPdf(name);
    fail(failure);
  }

  return { pdf, onRenderError };
}
