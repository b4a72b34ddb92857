import { useEffect, useRef, useState } from 'react';
import { isObject, parseJson } from '@/core/json';
import type { WebViewHandle } from '@/platform/webView/types';

const STARTING = { ready: false, loading: true, failed: false };
const FAILED = { ready: false, loading: false, failed: true };

/**
 * Sends `payload` to a map page once it is ready and whenever the payload's content changes, and follows the page's
 * reports. Spread `webView` on a `MapWebView`, and take that away while `failed`: a retry needs a fresh one.
 * A page that `showsOwnErrors` stays in view when it reports one before its map is drawn.
 */
export function useMapPage(payload: object | undefined, { showsOwnErrors = false } = {}) {
  const ref = useRef<WebViewHandle>(null);
  const [{ ready, loading, failed }, setState] = useState(STARTING);
  const update = (fields: Partial<typeof STARTING>) => setState((state) => ({ ...state, ...fields }));
  const text = JSON.stringify(payload);

  useEffect(() => {
    try {
      if (ready && text) ref.current?.postMessage(text);
    } catch {
      setState(FAILED);
    }
  }, [ready, text]);

  function onMessage(received: string) {
    const message = parseJson(received);
    if (!isObject(message)) {
      if (!showsOwnErrors) setState(FAILED);
    } else if (message.data === 'LOAD_SUCCESS' || message.type === 'DOMContentLoaded') update({ ready: true });
    else if (message.type === 'mapStatus' && message.data === 'MAP_RENDER_SUCCESS') update({ loading: false });
    else if (message.type === 'error') setState((state) => (showsOwnErrors && state.loading ? state : FAILED));
    else if (message.type === 'retryRequest') retry();
  }

  function retry() {
    setState(STARTING);
    ref.current?.reload();
  }

  const webView = { ref, onMessage, onLoadStart: () => update({ loading: true }), onError: () => setState(FAILED) };
  return { webView, loading, failed, retry };
}
