import { useState } from 'react';
import { View } from 'react-native';
import type { BringPictures, CachedImageProps } from './types';
import { addressOf, useLostPicture } from './useLostPicture';

/** The browser finds a picture again as long as somebody holds it. */
const held = new Map<string, HTMLImageElement>();

export const bringPictures: BringPictures = (pictures, onSize) => {
  for (const uri of pictures.map(addressOf)) {
    if (!uri || held.has(uri)) continue;
    const picture = document.createElement('img');
    picture.fetchPriority = 'low';
    picture.onload = () => onSize?.(uri, { width: picture.naturalWidth, height: picture.naturalHeight });
    picture.src = uri;
    held.set(uri, picture);
  }
};

/** The browser keeps pictures by itself. A lost one is asked for again. */
export default function CachedImage(props: CachedImageProps) {
  const { source, placeholder, contentFit = 'cover', contentPosition = 'center', transition = 0 } = props;
  const { style, onLoad, onError } = props;
  const uri = addressOf(source);
  const [shown, setShown] = useState<string>();
  const { isLost, retries, lose } = useLostPicture(uri);
  if (!source) return null;
  const fit = {
    width: '100%',
    height: '100%',
    display: 'block',
    objectFit: contentFit,
    objectPosition: contentPosition,
    // The browser would draw its own sign of a broken picture.
    visibility: isLost ? 'hidden' : undefined,
  } as const;
  const waiting = shown === uri ? undefined : addressOf(placeholder);
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <img
        key={retries}
        src={uri}
        alt=""
        draggable={false}
        style={{
          ...fit,
          ...(waiting && { backgroundImage: `url("${waiting}")`, backgroundSize: contentFit }),
          ...(transition > 0 && { transition: `opacity ${transition}ms`, opacity: shown === uri ? 1 : 0 }),
        }}
        onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
          setShown(uri);
          onLoad?.({ width, height });
        }}
        onError={() => {
          lose();
          onError?.();
        }}
      />
    </View>
  );
}
