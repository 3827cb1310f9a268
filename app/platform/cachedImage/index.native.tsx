import { Image } from 'expo-image';
import type { BringPictures, CachedImageProps } from './types';
import { addressOf, useLostPicture } from './useLostPicture';

/** Packaged pictures, which have no address, are here already. */
export const bringPictures: BringPictures = (pictures) =>
  void Image.prefetch(
    pictures.flatMap((one) => (typeof one === 'object' && 'uri' in one ? [one.uri] : [])),
  ).catch(() => false);

/** A lost picture is asked for again: what shows it may stay open for days. */
export default function CachedImage({ contentFit = 'cover', onLoad, onError, ...more }: CachedImageProps) {
  const { source } = more;
  const { retries, lose } = useLostPicture(addressOf(source));
  if (!source) return null;
  return (
    <Image
      {...more}
      key={retries}
      contentFit={contentFit}
      placeholderContentFit={contentFit}
      onLoad={(event) => onLoad?.(event.source)}
      onError={() => {
        lose();
        onError?.();
      }}
    />
  );
}
