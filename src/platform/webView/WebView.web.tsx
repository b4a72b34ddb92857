/*
 * Shows a page in a sandboxed iframe with the same handle and callbacks as the native view.
 * `frameContent` picks the content and its permissions. A page held as text with scripts on gets
 * `CHANNEL` put before it, which sends text up to the app and takes text or scripts from it; a
 * page from an address has to post to its parent by itself. New content or a reload mounts a new
 * frame.
 */
import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './types';

/** Gives the page the message channel that Android's web view has. */
const CHANNEL = `<script>
window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), '*') };
addEventListener('message', (event) => {
  if (event.source !== parent) return;
  event.stopImmediatePropagation();
  if (event.data.script) (0, eval)(event.data.script);
  else document.dispatchEvent(new MessageEvent('message', { data: event.data.text }));
});
</script>`;

const FILL = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

function frameContent(
  source: WebViewProps['source'],
  scripts: boolean,
): { sandbox: string; src?: string; srcDoc?: string } {
  // A page held as text would share the app's origin, and so its storage, if the sandbox allowed that.
  if (source && 'html' in source) {
    return scripts ? { srcDoc: CHANNEL + source.html, sandbox: 'allow-scripts' } : { srcDoc: source.html, sandbox: '' };
  }
  // Any other scheme, and a relative path too, gives an empty frame that is allowed nothing.
  if (!source || !/^https?:/i.test(source.uri)) return { sandbox: '' };
  return { src: source.uri, sandbox: scripts ? 'allow-scripts allow-forms allow-same-origin' : '' };
}

export function WebView({
  ref,
  source,
  scripts = true,
  injectedJavaScript,
  title = '网页',
  style,
  onMessage,
  onLoadStart,
  onLoadEnd,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // Part of the frame's key: going from 0 to 1 makes the key differ although the content is the
  // same, so a reload still mounts a new frame.
  const [reloads, setReloads] = useState(0);
  const content = frameContent(source, scripts);
  // Each page gets a frame of its own: steering one frame would add to the browser's history.
  const page = `${reloads} ${content.src ?? content.srcDoc}`;

  const started = useEffectEvent((_page: string) => onLoadStart?.());
  useLayoutEffect(() => {
    started(page);
  }, [page]);

  const receive = useEffectEvent(({ source: sender, data }: MessageEvent<unknown>) => {
    // Other frames and windows post to this window as well, so only text from the present frame
    // gets through.
    if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });
  // A layout effect runs in the same commit that adds the frame, so the listener is in place
  // before the page's first message can be delivered.
  useLayoutEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      // A sandboxed page held as text has an opaque origin, which no narrower target than `*`
      // could name.
      postMessage: (text) => frame.current?.contentWindow?.postMessage({ text }, '*'),
      reload: () => setReloads((count) => count + 1),
    }),
    [],
  );

  function loaded() {
    // Only `CHANNEL` knows what to do with a `script` message, and a page from an address does not
    // carry it.
    if (injectedJavaScript && content.srcDoc)
      frame.current?.contentWindow?.postMessage({ script: injectedJavaScript }, '*');
    onLoadEnd?.();
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe key={page} ref={frame} data-testid="web-view" title={title} style={FILL} onLoad={loaded} {...content} />
    </View>
  );
}
