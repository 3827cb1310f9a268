import { Image } from 'expo-image';
import type { BringPictures, CachedImageProps } from './types';

/** Packaged pictures, which have no address, are here already. */
export const bringPictures: BringPictures = (pictures) =>
  void Image.prefetch(
    pictures.flatMap((one) => (typeof one === 'object' && 'uri' in one ? [one.uri] : [])),
  ).catch(() => false);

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
