import { useState } from 'react';
import { StyleSheet } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { CachedImageProps } from '@/platform/cachedImage/types';

interface Props {
  source: CachedImageProps['source'];
  /** Width to height of the place that it stands in. */
  shape: number;
}

/** A picture that is seen whole, with round corners of its own. The place around it puts it into its middle. */
export default function WholePicture({ source, shape }: Props) {
  const [aspectRatio, setAspectRatio] = useState(shape);
  return (
    <CachedImage
      source={source}
      contentFit="contain"
      style={[styles.round, aspectRatio > shape ? styles.wide : styles.high, { aspectRatio }]}
      onLoad={({ width, height }) => setAspectRatio(width / height)}
    />
  );
}

const styles = StyleSheet.create({
  round: { borderRadius: 20 },
  wide: { width: '100%' },
  high: { height: '100%' },
});
