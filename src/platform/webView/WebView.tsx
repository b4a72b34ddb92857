import { useImperativeHandle, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

const ANY_ORIGIN = ['*'];

export function WebView({
  ref,
  source,
  scripts = true,
  title,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  ...rest
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  // Android's own reload leaves a page held as text blank, so each load gets a new view.
  const [reloads, setReloads] = useState(0);

  useImperativeHandle(
    ref,
    () => ({ postMessage: (text) => view.current?.postMessage(text), reload: () => setReloads((count) => count + 1) }),
    [],
  );

  return (
    <NativeWebView
      key={reloads}
      ref={view}
      testID="web-view"
      accessibilityLabel={title}
      source={source ?? { html: '' }}
      // A page held as text has no origin that a narrower list could name.
      originWhitelist={source && 'uri' in source ? undefined : ANY_ORIGIN}
      javaScriptEnabled={scripts}
      domStorageEnabled={scripts}
      allowFileAccess={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!scripts}
      bounces={false}
      overScrollMode="never"
      cacheEnabled
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onLoadStart={() => onLoadStart?.()}
      onLoadEnd={() => onLoadEnd?.()}
      onError={({ nativeEvent }) => onError?.(new Error(nativeEvent.description))}
      {...rest}
    />
  );
}
