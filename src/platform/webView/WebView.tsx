import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { onAppStateChange } from '../appState';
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
  const [isGone, setIsGone] = useState(false);
  const reload = useCallback(() => {
    setIsGone(false);
    setReloads((count) => count + 1);
  }, []);

  useImperativeHandle(ref, () => ({ postMessage: (text) => view.current?.postMessage(text), reload }), [reload]);

  // Android ends a page that is out of sight when memory is short, and leaves its view blank for good.
  useEffect(() => {
    if (!isGone) return;
    const returns = onAppStateChange((state) => state === 'active' && reload());
    return () => returns.remove();
  }, [isGone, reload]);

  function lose() {
    setIsGone(true);
    onLoadEnd?.();
    onError?.(new Error('Android has ended the page'));
  }

  // One that ends in view might do so again and again.
  if (isGone) {
    return (
      <Pressable role="button" onPress={reload} style={[styles.gone, rest.style]}>
        <Text style={styles.offer}>页面已停止运行，点击重新加载</Text>
      </Pressable>
    );
  }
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
      onRenderProcessGone={lose}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  gone: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  offer: { color: '#666666', fontSize: 15 },
});
