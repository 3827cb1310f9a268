import { useId, type Ref } from 'react';
import { StyleSheet, View, type ImageProps, type ImageStyle } from 'react-native';
import { useLostPicture } from './cachedImage/useLostPicture';

interface Props extends Omit<ImageProps, 'source' | 'onLoad' | 'onError'> {
  /** The bundler gives packaged pictures as records with their address, too. */
  source?: { uri?: string; width?: number; height?: number } | string | null;
  onLoad?: (event: { nativeEvent: Event }) => void;
  onError?: (event: { nativeEvent: { error: string } }) => void;
  ref?: Ref<View>;
}

const FITS = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  none: 'none',
  repeat: 'none',
} as const;

const styles = StyleSheet.create({
  frame: { flexBasis: 'auto', overflow: 'hidden', zIndex: 0 },
  // What says how the picture is drawn is no style of its frame.
  drawing: { tintColor: null, resizeMode: null } as unknown as ImageStyle,
});
const FILL = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;

/** Browsers colour a picture through a filter. */
const Tint = ({ id, color }: { id: string; color: string }) => (
  <svg style={{ position: 'absolute', width: 0, height: 0, visibility: 'hidden' }}>
    <filter id={id}>
      <feFlood floodColor={color} />
      <feComposite in2="SourceAlpha" operator="in" />
    </filter>
  </svg>
);

/**
 * `Image` in browsers, in place of the toolkit's own: that one draws itself three times, and asks for its picture only
 * after the first. A home has forty of them. metro.config.js puts it there.
 */
export default function Picture(props: Props) {
  const { source, style, tintColor, blurRadius, resizeMode, onLoad, onError, onLoadEnd, ...frame } = props;
  const { accessibilityLabel, 'aria-label': label = accessibilityLabel, ...rest } = frame;
  const { uri, width, height } = typeof source === 'string' ? { uri: source } : (source ?? {});
  const { isLost, retries, lose } = useLostPicture(uri);
  const id = useId();
  const flat = StyleSheet.flatten(style) ?? {};
  const color = (tintColor ?? flat.tintColor) as string | undefined;
  return (
    <View {...rest} aria-label={label} style={[styles.frame, { width, height }, style, styles.drawing]}>
      {uri ? (
        <img
          key={retries}
          src={uri}
          alt={label ?? ''}
          draggable={false}
          style={{
            ...FILL,
            objectFit: FITS[resizeMode ?? flat.resizeMode ?? 'cover'],
            filter: color ? `url(#${id})` : blurRadius ? `blur(${blurRadius}px)` : undefined,
            // The browser would draw its own sign of a broken picture.
            visibility: isLost ? 'hidden' : undefined,
          }}
          onLoad={({ nativeEvent }) => {
            onLoad?.({ nativeEvent });
            onLoadEnd?.();
          }}
          onError={() => {
            lose();
            onError?.({ nativeEvent: { error: `No picture came from ${uri}` } });
            onLoadEnd?.();
          }}
        />
      ) : null}
      {color ? <Tint id={id} color={color} /> : null}
    </View>
  );
}

type Told = (width: number, height: number) => void;

/** What libraries ask of it. */
Picture.getSize = (uri: string, onSize: Told, onFailure?: (error: unknown) => void) => {
  const picture = document.createElement('img');
  picture.onload = () => onSize(picture.naturalWidth, picture.naturalHeight);
  picture.onerror = (error) => onFailure?.(error);
  picture.src = uri;
};
