import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

/** Gives an inline page what a phone's web view gives it: a way to post messages, and scripts run from outside. */
const PRELUDE = `<script>
window.ReactNativeWebView = { postMessage: function (data) { parent.postMessage({ fromPage: String(data) }, '*'); } };
addEventListener('message', function (event) {
  if (event.source === parent && event.data && event.data.run) (0, eval)(event.data.run);
});
</script>`;

const withPrelude = (html: string) => {
  const head = /<head[^>]*>/i.exec(html);
  const at = head ? head.index + head[0].length : 0;
  return html.slice(0, at) + PRELUDE + html.slice(at);
};

export default function WebView(props: WebViewProps) {
  const { ref, source, injectedJavaScript, scrollEnabled = true, title, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const handlers = useRef(props);
  handlers.current = props;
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
    const take = ({ source: from, data }: MessageEvent<{ fromPage?: string; address?: string } | null>) => {
      if (from !== frame.current?.contentWindow) return;
      if (typeof data?.fromPage === 'string') handlers.current.onMessage?.(data.fromPage);
      if (typeof data?.address === 'string') handlers.current.onNavigate?.(data.address);
    };
    window.addEventListener('message', take);
    return () => window.removeEventListener('message', take);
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
        {...(inline ? { srcDoc: withPrelude(source.html) } : { src: source.uri })}
        style={{ flex: 1, width: '100%', height: '100%', border: 0, background: 'transparent' }}
        onLoad={() => {
          if (injectedJavaScript) run(injectedJavaScript);
          if (!inline) handlers.current.onNavigate?.(source.uri);
          handlers.current.onLoadEnd?.();
        }}
      />
    </View>
  );
}
