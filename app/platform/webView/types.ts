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
  /**
   * Each address that the page moves to, at least once. A browser hides those of other origins: there a page has to
   * tell its own with `parent.postMessage({ address: location.href }, '*')`.
   */
  onNavigate?: (url: string) => void;
  /** Whether the page may move to an address. A browser doesn't ask. */
  mayLoad?: (url: string) => boolean;
  /** An inline page may send its forms, and so lead on to other pages. */
  forms?: boolean;
  onLoadEnd?: () => void;
  onError?: () => void;
  /** The page's process has ended and what it showed is gone. */
  onProcessEnd?: () => void;
  scrollEnabled?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}
