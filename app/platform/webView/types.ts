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
   * Each address that the page moves to, at least once. A browser hides those of other origins: there only pages with
   * the bridge (`pageBridge.web.ts`) tell theirs, and ask before a link leads on.
   */
  onNavigate?: (url: string) => void;
  /** Whether the page may move to an address. */
  mayLoad?: (url: string) => boolean;
  /** An inline page may send its forms, and so lead on to other pages. */
  forms?: boolean;
  /** The page leaves nothing on the phone: no cookies, no cache, no storage. A browser can't promise that. */
  incognito?: boolean;
  /** On iOS: only the domains that the app's manifest names may be visited, if it names any. */
  boundDomains?: boolean;
  /** How much of the page has come, from 0 to 1. A browser's frame doesn't tell. */
  onProgress?: (progress: number) => void;
  /** A page has loaded, or failed to. */
  onLoadEnd?: () => void;
  /** The page couldn't be reached, or its server answered with an error. `onLoadEnd` follows. */
  onError?: () => void;
  /** The page's process has ended and what it showed is gone. */
  onProcessEnd?: () => void;
  scrollEnabled?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}
