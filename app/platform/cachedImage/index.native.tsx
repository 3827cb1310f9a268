import { Image } from 'expo-image';
import type { CachedImageProps } from './types';

export default function CachedImage({ contentFit = 'cover', onLoad, ...more }: CachedImageProps) {
  return (
    <Image
      {...more}
      contentFit={contentFit}
      placeholderContentFit={contentFit}
      onLoad={({ source }) => onLoad?.(source)}
    />
  );
}
