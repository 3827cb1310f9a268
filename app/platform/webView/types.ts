import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Runs a script in the page; nothing comes back. */
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
}

/** A page inside of a screen. It reaches the app with `window.ReactNativeWebView.postMessage(text)`. */
export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: { html: string } | { uri: string };
  /** Runs once the page has loaded. */
  injectedJavaScript?: string;
  onMessage?: (text: string) => void;
  /** Each address that the page moves to. Pages of other origins don't tell theirs in the browser. */
  onNavigate?: (url: string) => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  /** The page's process has ended and what it showed is gone. */
  onProcessEnd?: () => void;
  scrollEnabled?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}
