import { useState } from 'react';
import { View } from 'react-native';
import type { CachedImageProps, ImageAddress } from './types';

/** The bundler gives packaged pictures as records with their address, too. */
const addressOf = (source: ImageAddress | undefined) => (source as { uri: string } | undefined)?.uri;

/** The browser keeps pictures by itself. */
export default function CachedImage(props: CachedImageProps) {
  const { source, placeholder, contentFit = 'cover', transition = 0, style, onLoad, onError } = props;
  const uri = addressOf(source);
  const [shown, setShown] = useState<string>();
  const fit = { width: '100%', height: '100%', objectFit: contentFit, display: 'block' } as const;
  const waiting = shown === uri ? undefined : addressOf(placeholder);
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <img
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
        onError={() => onError?.()}
      />
    </View>
  );
}
