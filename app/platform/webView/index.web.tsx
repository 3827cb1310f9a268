import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { pageBridge, PING } from './pageBridge.web';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

const withBridge = (html: string) => {
  const head = /<head[^>]*>/i.exec(html);
  const at = head ? head.index + head[0].length : 0;
  return html.slice(0, at) + pageBridge + html.slice(at);
};

/** Pages of the local back end answer; when one doesn't, something else stands in its place. */
const answers = (uri: string) => /^http:\/\/[\w-]+\.localhost[:/]/.test(uri);
const PATIENCE = 2000;
/** A frame says nothing of a page whose connection broke off half-way. */
const LONGEST = 20_000;

interface PageWord {
  fromPage?: string;
  address?: string;
  wants?: string;
}

export default function WebView(props: WebViewProps) {
  const { ref, source, injectedJavaScript, scrollEnabled = true, title, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const handlers = useRef(props);
  handlers.current = props;
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const told = useRef(false);
  const arrival = useRef<ReturnType<typeof setTimeout>>(undefined);
  const run = (script: string) => frame.current?.contentWindow?.postMessage({ run: script }, '*');

  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: run,
      goBack: () => run('history.back()'),
      reload: () => run('location.reload()'),
    }),
    [],
  );

  useEffect(() => {
    const take = ({ source: from, data }: MessageEvent<PageWord | null>) => {
      if (from !== frame.current?.contentWindow || !data) return;
      const { onMessage, onNavigate, onLoadEnd, mayLoad } = handlers.current;
      if (silence.current) {
        clearTimeout(silence.current);
        silence.current = undefined;
        onLoadEnd?.();
      }
      if (typeof data.fromPage === 'string') onMessage?.(data.fromPage);
      if (typeof data.address === 'string') {
        told.current = true;
        onNavigate?.(data.address);
      }
      if (typeof data.wants === 'string' && (mayLoad?.(data.wants) ?? true))
        run(`location.assign(${JSON.stringify(data.wants)})`);
    };
    window.addEventListener('message', take);
    const fail = () => {
      handlers.current.onError?.();
      handlers.current.onLoadEnd?.();
    };
    // A page below another screen that takes the keys from a field there would read what is typed, also a password. It has
    // to go: it could do so again at once.
    const guard = ({ target }: FocusEvent) => {
      const field = target as HTMLElement;
      if (!field.matches('input, textarea')) return;
      setTimeout(() => {
        if (document.activeElement !== frame.current || !frame.current?.closest('[inert]')) return;
        fail();
        field.focus();
      });
    };
    document.addEventListener('focusout', guard);
    if ('uri' in handlers.current.source) arrival.current = setTimeout(fail, LONGEST);
    return () => {
      clearTimeout(arrival.current);
      window.removeEventListener('message', take);
      document.removeEventListener('focusout', guard);
      clearTimeout(silence.current);
    };
  }, []);

  const inline = 'html' in source;
  return (
    <View style={style}>
      <iframe
        ref={frame}
        title={title ?? 'Trang web'}
        // An inline page gets no origin of its own, so it can't reach the app's storage.
        sandbox={
          inline
            ? `allow-scripts${props.forms ? ' allow-forms allow-popups' : ''}`
            : 'allow-scripts allow-same-origin allow-forms allow-popups'
        }
        scrolling={scrollEnabled ? 'auto' : 'no'}
        {...(inline ? { srcDoc: withBridge(source.html) } : { src: source.uri })}
        style={{ flex: 1, width: '100%', height: '100%', border: 0, background: 'transparent' }}
        onLoad={() => {
          clearTimeout(arrival.current);
          if (injectedJavaScript) run(injectedJavaScript);
          if (inline || !answers(source.uri)) {
            if (!inline && !told.current) handlers.current.onNavigate?.(source.uri);
            return handlers.current.onLoadEnd?.();
          }
          run(PING);
          clearTimeout(silence.current);
          silence.current = setTimeout(() => {
            silence.current = undefined;
            handlers.current.onError?.();
            handlers.current.onLoadEnd?.();
          }, PATIENCE);
        }}
      />
    </View>
  );
}
