import type { Ref } from 'react';
import type { WebViewHandle } from '@/platform/webView';
import DrawingPlayer from './DrawingPlayer';
import { mascotDefinition, mascotDrawing } from './mascotDocument';
import type { PlayerProps } from './SVGatorPlayer';

/** Pako and his friend dancing while the user waits. */
export default function MascotLoadingAnimation(props: PlayerProps & { ref?: Ref<WebViewHandle> }) {
  return <DrawingPlayer {...props} title="Đang tải" drawing={mascotDrawing} definition={mascotDefinition} />;
}
