import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { privately } from '../privately';
import type { VideoProps } from './types';

/** The browser's own player. */
export default function Video({ uri, playing, onReady, onError, style }: VideoProps) {
  const player = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser may want a press first: then the controls wait for it.
    if (playing) player.current?.play().catch(() => {});
    else player.current?.pause();
  }, [playing, uri]);
  return (
    <View style={style}>
      <video
        ref={player}
        src={privately(uri)}
        controls
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
        onLoadedData={() => onReady?.()}
        onError={() => onError?.()}
      />
    </View>
  );
}
