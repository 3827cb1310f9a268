import { useEffect, useMemo, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import WebView, { type WebViewHandle } from '@/platform/webView';
import { animationScript, speedScript, spinePage, type Skeleton } from './spinePage';

interface Props extends Skeleton {
  animation: string;
  speed?: number;
  style?: StyleProp<ViewStyle>;
}

const PAUSE = 150;

/**
 * Plays a skeletal animation in a page of its own. The page is heavy, so it is built once for each skeleton;
 * changes of the animation and its pace reach it as small scripts.
 */
export default function DoveSpine2dView({ skeletonUrl, atlasUrl, animation, speed, style }: Props) {
  const page = useRef<WebViewHandle>(null);
  const [generation, setGeneration] = useState(0);
  const now = useRef({ animation, speed });
  now.current = { animation, speed };

  // A new skeleton or a replaced page starts with what the mascot does now.
  const html = useMemo(
    () => ({
      generation,
      html: spinePage({ skeletonUrl, atlasUrl }, now.current.animation, now.current.speed),
    }),
    [skeletonUrl, atlasUrl, generation],
  );

  useEffect(() => {
    if (animation) setTimeout(() => page.current?.injectJavaScript(animationScript(animation)), PAUSE);
  }, [animation]);

  useEffect(() => {
    if (typeof speed === 'number') page.current?.injectJavaScript(speedScript(speed));
  }, [speed]);

  return (
    <WebView
      key={generation}
      ref={page}
      title="Pako"
      source={html}
      scrollEnabled={false}
      style={style}
      // What was sent while the page still loaded has been lost.
      onLoadEnd={() => {
        const { animation: current, speed: pace } = now.current;
        if (current) page.current?.injectJavaScript(animationScript(current));
        if (typeof pace === 'number') page.current?.injectJavaScript(speedScript(pace));
      }}
      onProcessEnd={() => setGeneration((n) => n + 1)}
    />
  );
}
