import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native';

export type ImageAddress = ImageRequireSource | { uri: string };

/** Fetches pictures before anything shows them. A browser also tells how large they are, in pixels. */
export type BringPictures = (
  pictures: readonly ImageAddress[],
  onSize?: (address: string, size: { width: number; height: number }) => void,
) => void;

/** A picture that stays on the phone once it has been fetched. */
export interface CachedImageProps {
  /** An address alone will do. Without one there is no picture, and it takes no room. */
  source: ImageAddress | string | null | undefined;
  contentFit?: 'contain' | 'cover';
  /** What stays in sight of a picture that is too large for its place. */
  contentPosition?: 'center' | 'top' | 'left bottom';
  /** Shown until the picture has come. */
  placeholder?: ImageAddress;
  /** Fades the picture in (ms). */
  transition?: number;
  style?: StyleProp<ImageStyle>;
  /** With the picture's own size in pixels. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}
