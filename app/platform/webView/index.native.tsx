import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

export type { WebViewHandle, WebViewProps } from './types';

export default function WebView(props: WebViewProps) {
  const { ref, source, onMessage, onNavigate, onLoadEnd, onError, onProcessEnd, scrollEnabled, style } =
    props;
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (script) => view.current?.injectJavaScript(script),
      goBack: () => view.current?.goBack(),
      reload: () => view.current?.reload(),
    }),
    [],
  );
  return (
    <View style={style}>
      <NativeWebView
        ref={view}
        source={source}
        originWhitelist={['*']}
        injectedJavaScript={props.injectedJavaScript}
        scrollEnabled={scrollEnabled}
        style={{ flex: 1, backgroundColor: 'transparent' }}
        onMessage={(event) => onMessage?.(event.nativeEvent.data)}
        onNavigationStateChange={({ url }) => onNavigate?.(url)}
        // Frames within the page go their own way.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          isTopFrame === false || (props.mayLoad?.(url) ?? true)
        }
        showsVerticalScrollIndicator={false}
        decelerationRate="normal"
        allowsInlineMediaPlayback
        // On Android any page would learn where the phone is, and none needs it.
        geolocationEnabled={false}
        incognito={props.incognito}
        limitsNavigationsToAppBoundDomains={props.boundDomains}
        // A link to a new window is a link like any other.
        setSupportMultipleWindows={false}
        onLoadProgress={({ nativeEvent }) => props.onProgress?.(nativeEvent.progress)}
        onLoadEnd={() => onLoadEnd?.()}
        onError={() => onError?.()}
        onHttpError={() => onError?.()}
        onContentProcessDidTerminate={onProcessEnd}
        onRenderProcessGone={onProcessEnd}
      />
    </View>
  );
}
