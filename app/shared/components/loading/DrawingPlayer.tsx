import { useState, type Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';
import WebView, { type WebViewHandle } from '@/platform/webView';
import { SVGatorPlayer, type PlayerProps } from './SVGatorPlayer';

const RUNTIME = '7c8cb2ed';

/** A drawing with its runtime and its definition, as one page. */
export const getHtml = (drawing: string, definition: object) => {
  const start = `__SVGATOR_PLAYER__['${RUNTIME}'].push(${JSON.stringify(definition)})`;
  const script = `<script><![CDATA[\n${SVGatorPlayer.getPlayer(RUNTIME)}\n${start}\n]]></script>`;
  // Inside a page the drawing is plain HTML, where a CDATA section would end up in the script.
  const playable = script.replace('<![CDATA[', '/*<![CDATA[*/').replace(']]>', '/*]]>*/');
  return SVGatorPlayer.wrapPage(drawing.replace('</svg>', `</svg>${playable}`));
};

interface Props extends PlayerProps {
  ref?: Ref<WebViewHandle>;
  title: string;
  drawing: string;
  definition: object;
}

/** Plays an animation document that `npm run artwork` has written. */
export default function DrawingPlayer({ ref, title, drawing, definition, ...props }: Props) {
  const { width } = useWindowDimensions();
  const [page] = useState(() => getHtml(drawing, definition));
  const { newProps, styles } = SVGatorPlayer.getWebViewProps(props, drawing, width);
  return (
    <View style={styles.container}>
      <WebView
        ref={ref}
        title={title}
        {...newProps}
        source={{ html: page }}
        scrollEnabled={false}
        style={styles.webView}
      />
    </View>
  );
}
