import { useMemo } from 'react';
import type { WebViewProps } from '@/platform/webView/types';
import { WebView } from '@/platform/webView/WebView';
import { getPlatformScript } from './bridgeScript';

/** Storage, inline media, the cache and any origin come with scripts for a page held as text. */
const webViewConfig = { scripts: true, applicationNameForUserAgent: 'QELApp/android' };

type MapWebViewProps = Pick<WebViewProps, 'ref' | 'title' | 'style' | 'onMessage' | 'onLoadStart' | 'onError'> & {
  html: string;
  debugMode?: boolean;
};

/** The web view of a map page, with the bridge script. `useMapPage` speaks with it. */
export function MapWebView({ html, debugMode = false, ...props }: MapWebViewProps) {
  const source = useMemo(() => ({ html }), [html]);
  return <WebView {...webViewConfig} source={source} injectedJavaScript={getPlatformScript(debugMode)} {...props} />;
}
