import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Reaches the page as a "message" event on its `document`, with the text as `data`. */
  postMessage(text: string): void;
  reload(): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** A page held as text, or a web address. Without one the view stays empty. */
  source?: { html: string } | { uri: string };
  /** Turn off for content that the app did not write. */
  scripts?: boolean;
  /** Runs in the page after each load. In a browser, only in a page held as text. */
  injectedJavaScript?: string;
  /** Appended to the user agent; a browser keeps its own. */
  applicationNameForUserAgent?: string;
  /** Receives what the page hands to `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** The page itself could not be loaded. A browser does not tell. */
  onError?: (error: Error) => void;
  /** Names the view for a screen reader. */
  title?: string;
  style?: StyleProp<ViewStyle>;
}
