import CachedImage from '@/platform/cachedImage';
import { useState, type ComponentType } from 'react';
import {
  Image,
  View,
  type ImageRequireSource,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

type Source = ImageRequireSource | { uri: string };

interface Props {
  /** An address alone will do. Without one there is no picture, and it takes no room. */
  source: Source | string | null | undefined;
  width: number;
  height?: number;
  /** One that would be higher than this becomes narrower instead. */
  maxHeight?: number;
  /** Its width by its height, as far as anybody knows before it is here: it takes that room from the start. */
  ratio?: number;
  resizeMode?: 'contain' | 'cover';
  contentPosition?: 'center' | 'top' | 'left bottom';
  style?: StyleProp<ViewStyle>;
  /** The view that draws the picture: the caching one unless a caller brings its own. */
  // eslint-disable-next-line typescript/no-explicit-any
  imageComponent?: ComponentType<any>;
  defaultSource?: Source;
  fadeDuration?: number;
  onHeightChange?: (height: number) => void;
  onLoad?: () => void;
  onError?: () => void;
  onLoadEnd?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

interface Size {
  width: number;
  height: number;
}

/** Sizes by address: a picture that has been here before takes its place at once. */
const sizes = new Map<string | number, Size>();
export const rememberSize = (address: string | number, size: Size) => void sizes.set(address, size);

const packagedSize = (source: Source | string): Size | null => {
  if (typeof source === 'string' || (typeof source === 'object' && 'uri' in source && !('width' in source)))
    return null;
  const known = Image.resolveAssetSource?.(source as ImageRequireSource) ?? (source as unknown as Size);
  return known?.width && known.height ? known : null;
};

const FILL = { width: '100%', height: '100%' };
/** Phones load nothing into a place without a height, and the height comes with the picture. */
const UNSEEN = { position: 'absolute', top: 0, opacity: 0 };

const draw = CachedImage as unknown as ComponentType<Record<string, unknown>>;

/** A picture whose height follows its width, whatever its proportions are. */
export default function ErrorableImage(props: Props) {
  const {
    source,
    height: fixed,
    maxHeight = Infinity,
    resizeMode = 'contain',
    style,
    defaultSource,
    fadeDuration,
  } = props;
  const { imageComponent: Drawing = draw, onHeightChange, onLoad, onError, onLoadEnd, onLayout } = props;
  const [, setLoaded] = useState<Size | null>(null);
  const [told, setTold] = useState(0);
  const [failed, setFailed] = useState(false);

  if (!source) return null;
  const address = typeof source === 'object' ? source.uri : source;
  const size = packagedSize(source) ?? sizes.get(address);
  const width = size ? Math.min(props.width, (maxHeight * size.width) / size.height) : props.width;
  const expected = props.ratio && !failed ? width / props.ratio : 0;
  const height = fixed ?? (size ? (width * size.height) / size.width : expected);

  return (
    <View
      style={[{ width, height }, style]}
      onLayout={(event) => {
        if (height && height !== told) {
          setTold(height);
          onHeightChange?.(height);
        }
        onLayout?.(event);
      }}
    >
      <Drawing
        source={source}
        placeholder={defaultSource}
        contentFit={resizeMode}
        contentPosition={props.contentPosition}
        transition={fadeDuration ?? 0}
        style={height ? FILL : { ...UNSEEN, width, height: width }}
        onLoad={(event: Size & { nativeEvent?: { source?: Size } }) => {
          const found = event?.nativeEvent?.source ?? event;
          if (found?.width && found.height) {
            rememberSize(address, { width: found.width, height: found.height });
            setLoaded(found);
          }
          onLoad?.();
          onLoadEnd?.();
        }}
        onError={() => {
          setFailed(true);
          onError?.();
          onLoadEnd?.();
        }}
      />
    </View>
  );
}
