import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { privately } from '../privately';
import { useEffectEvent } from '../useEffectEvent';
import type { VideoProps } from './types';

/** A film with the platform's own controls, which also turn it to landscape. It leaves other apps their sound. */
export default function Video({ uri, playing, onReady, onError, style }: VideoProps) {
  const player = useVideoPlayer(privately(uri), (one) => {
    one.audioMixingMode = 'mixWithOthers';
  });
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  const tell = useEffectEvent((now: typeof status) => {
    if (now === 'readyToPlay') onReady?.();
    if (now === 'error') onError?.();
  });
  useEffect(() => tell(status), [status]);

  return (
    <VideoView
      player={player}
      nativeControls
      contentFit="contain"
      fullscreenOptions={{ enable: true, orientation: 'landscape' }}
      style={style}
    />
  );
}
