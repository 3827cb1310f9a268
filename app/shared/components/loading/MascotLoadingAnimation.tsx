import type { Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';
import WebView, { type WebViewHandle } from '@/platform/webView';
import { mascotDefinition, mascotDrawing } from './mascotDocument';
import { SVGatorPlayer, type PlayerProps } from './SVGatorPlayer';

const RUNTIME = '7c8cb2ed';

/** The drawing with its runtime and its definition, as one page. */
export const getHtml = () => {
  const start = `__SVGATOR_PLAYER__['${RUNTIME}'].push(${JSON.stringify(mascotDefinition)})`;
  const script = `<script><![CDATA[\n${SVGatorPlayer.getPlayer(RUNTIME)}\n${start}\n]]></script>`;
  // Inside a page the drawing is plain HTML, where a CDATA section would end up in the script.
  const playable = script.replace('<![CDATA[', '/*<![CDATA[*/').replace(']]>', '/*]]>*/');
  return SVGatorPlayer.wrapPage(mascotDrawing.replace('</svg>', `</svg>${playable}`));
};

let page: string | null = null;

/** Pako and his friend dancing while the user waits. */
export default function MascotLoadingAnimation({
  ref,
  ...props
}: PlayerProps & { ref?: Ref<WebViewHandle> }) {
  const { width } = useWindowDimensions();
  page ??= getHtml();
  const { newProps, styles } = SVGatorPlayer.getWebViewProps(props, mascotDrawing, width);
  return (
    <View style={styles.container}>
      <WebView
        ref={ref}
        title="Đang tải"
        {...newProps}
        source={{ html: page }}
        scrollEnabled={false}
        style={styles.webView}
      />
    </View>
  );
}
