import { View } from 'react-native';
import { privately } from '../privately';
import type { VideoStillProps } from './types';

const FILL = {
  width: '100%',
  height: '100%',
  objectFit: 'cover',
  display: 'block',
  pointerEvents: 'none',
} as const;

/** The browser draws a film's first picture as soon as it knows it. */
export default function VideoStill({ uri, style }: VideoStillProps) {
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <video
        src={`${privately(uri)}#t=0.1`}
        preload="metadata"
        muted
        playsInline
        tabIndex={-1}
        style={FILL}
      />
    </View>
  );
}
