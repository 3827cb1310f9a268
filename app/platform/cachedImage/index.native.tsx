import { Image } from 'expo-image';
import type { BringPictures, CachedImageProps } from './types';
import { addressOf, useLostPicture } from './useLostPicture';

/** Packaged pictures, which have no address, are here already. */
export const bringPictures: BringPictures = (pictures) =>
  void Image.prefetch(pictures.flatMap((one) => addressOf(one) ?? [])).catch(() => false);

/** A lost picture is asked for again: what shows it may stay open for days. */
export default function CachedImage({ contentFit = 'cover', onLoad, onError, ...more }: CachedImageProps) {
  const { source } = more;
  const uri = addressOf(source);
  const { retries, lose } = useLostPicture(uri);
  if (!source) return null;
  return (
    <Image
      {...more}
      key={retries}
      source={uri ? { uri } : source}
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
